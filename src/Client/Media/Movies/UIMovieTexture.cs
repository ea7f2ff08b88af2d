namespace Velmo;

/// <summary>Shows a movie in the graphic of its object.</summary>
public sealed class UIMovieTexture : UIMovie
{
    private Graphic? targetGraphic;

    /// <summary>An image is added to an object without a graphic.</summary>
    public Graphic TargetGraphic => targetGraphic ??= this.GetComponent<Graphic>() ?? SceneObject.AddComponent<CustomRawImage>();

    protected override void Show(MovieScreen? screen)
    {
        TargetGraphic.Material = screen?.Material;
        TargetGraphic.Enabled = screen is not null;
    }
}
