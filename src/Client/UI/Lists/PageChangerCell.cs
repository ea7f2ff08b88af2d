namespace Velmo.UI;

/// <summary>A page of a <see cref="PageChanger"/>.</summary>
public class PageChangerCell : Component
{
    public RectTransform RectTransform => (RectTransform)Transform;

    public float Width => RectTransform.Size.X;

    /// <summary>At which height the page stays.</summary>
    public float PosY { get; private set; }

    protected override void OnCreated() => PosY = RectTransform.AnchoredPosition.Y;

    /// <summary>What a page shows.</summary>
    public class ViewDataClass;
}
