namespace Velmo;

/// <summary>A prop that looks different to each camera.</summary>
public abstract class TurningProp : StageProp
{
    protected abstract void OnDrawing(Camera camera);

    protected override void OnFirstFrame()
    {
        if (Renderer is null) return;
        Renderer.Drawing += camera =>
        {
            if (IsActiveAndEnabled) OnDrawing(camera);
        };
    }
}
