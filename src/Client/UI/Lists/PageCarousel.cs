/*
 * Builds a row of dots under a new root at each Setup and then moves one mark from dot to dot.
 * PageChanger calls Setup before SetPage, so the dots are there when ChangeCell first asks for
 * one. Below two pages no dot is made, and ChangeCell then finds no place to move to.
 */
namespace Velmo.UI;

/// <summary>A dot for each page, and a mark on the one that is shown.</summary>
public sealed class PageCarousel : Component
{
    private const float Margins = 56;

    private readonly List<SceneObject> dotObjectList = [];
    private SceneObject? root;
    private SceneObject? selectedObject;

    public Template DotBasePrefab { get; set; } = null!;

    public Template DotSelectedPrefab { get; set; } = null!;

    /// <summary>From dot to dot.</summary>
    public float Spacing { get; set; } = 24;

    public void Setup(PageChanger changer)
    {
        root.OrNone()?.DestroyImmediate();
        root = new SceneObject("root", SceneObject, isRect: true);
        dotObjectList.Clear();
        if (changer.PageNum < 2) return;
        float length = Spacing * Math.Max(changer.PageNum - 1, 0);
        for (int page = 0; page < changer.PageNum; page++)
        {
            SceneObject dot = GameObjectUtility.Instantiate(DotBasePrefab, root.Transform);
            // Centres the row on the root: three pages 24 apart give a length of 48 and dots at
            // -24, 0 and 24.
            dot.Transform.LocalPosition = new Vector3(page * Spacing - length / 2, 0, 0);
            dotObjectList.Add(dot);
        }

        var rect = (RectTransform)Transform;
        rect.SizeOffset = rect.SizeOffset with { X = length + Margins };
        selectedObject = GameObjectUtility.Instantiate(DotSelectedPrefab, root.Transform);
    }

    public void ChangeCell(int index)
    {
        if (selectedObject.IsAlive() && index < dotObjectList.Count) selectedObject.Transform.LocalPosition = dotObjectList[index].Transform.LocalPosition;
    }
}
