/*
 * Shows one place for a movement, filled or empty, and passes presses on to whoever set OnClick.
 * The handler is read at the moment of the press, so it can be set or replaced after OnCreated has
 * wired the button.
 */
namespace Velmo;

/// <summary>A place for a movement.</summary>
public sealed class AvatarMotionCell : Component
{
    [Part] private readonly CustomButton button = null!;
    [Part] private readonly SceneObject selectedObject = null!;
    [Part] private readonly UIPartsItemThumbnail thumbnail = null!;

    public Action? OnClick { get; set; }

    /// <summary>As a finger would.</summary>
    public void Click() => button.OnClick.Invoke();

    /// <param name="motion">0 leaves it empty.</param>
    public void Setup(int motion, bool isSelected)
    {
        selectedObject.SetActive(isSelected);
        thumbnail.SceneObject.SetActive(motion > 0);
        // Left out for 0, which stands for no movement; the earlier picture is only hidden.
        if (motion > 0) thumbnail.SetUp(AvatarKind.Motion.Resource(motion));
    }

    protected override void OnCreated()
    {
        thumbnail.Interactable = false;
        button.OnClick.Add(() => OnClick?.Invoke());
    }
}
