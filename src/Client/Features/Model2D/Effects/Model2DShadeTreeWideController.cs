namespace Velmo;

/// <summary>Under the trees of a street. Whoever walks there walks through the light.</summary>
public sealed class Model2DShadeTreeWideController : Model2DShadeTreeEffect
{
    /// <summary>The view whose place on the screen counts.</summary>
    public RectTransform? ReferenceTransform { get; set; }

    protected override string MaterialPath => "Model2D/Materials/Model2DShadeTreeWide";

    protected override float BlackValue => 0.6f;

    protected override float ShineValue => 0.55f;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (ReferenceTransform is { } place) SetMaskOffset(new Vector2(place.AnchoredPosition.X / ScreenManager.Instance.ContentSize.X, 0));
    }
}
