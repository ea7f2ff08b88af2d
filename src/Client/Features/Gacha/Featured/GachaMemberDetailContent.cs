/*
 * Builds one detail cell per featured card and keeps the cells in a list, so that Unload can
 * release their pictures.
 */
using System.Collections;

namespace Velmo;

/// <summary>Pictures, powers and skills of the featured cards.</summary>
public sealed class GachaMemberDetailContent : GachaContentBase
{
    [Part] private readonly SceneObject content = null!;
    private readonly List<GachaMemberDetailCell> cells = [];

    public override void Initialize()
    {
        // Comes before the base call, so the old cells are released before the list takes new
        // ones.
        Unload();
        base.Initialize();
    }

    public void Unload()
    {
        cells.ForEach(static it => it.Unload());
        cells.Clear();
    }

    protected override IEnumerator Build(MasterGacha gacha)
    {
        foreach (MasterGachaPickup pickup in GachaUtility.GetPickups(gacha))
        {
            var cell = Make<GachaMemberDetailCell>(content);
            // Listed before its picture has loaded, so Unload reaches it even halfway through.
            cells.Add(cell);
            // An iterator cannot await, so the task is polled; the next cell starts only when this
            // picture is done.
            Task picture = cell.Setup(pickup.cardId);
            while (!picture.IsCompleted) yield return null;
        }
    }
}
