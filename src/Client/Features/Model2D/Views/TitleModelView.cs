namespace Velmo;

/// <summary>Shows one of the two friends on the title. The title places it.</summary>
public sealed class TitleModelView : Model2DView<TitleModel>
{
    public override void UpdateRenderOrientation()
    {
    }

    protected override void FitScreen(ScreenSize size)
    {
    }
}
