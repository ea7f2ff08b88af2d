namespace Velmo;

/// <summary>Looks at whichever camera draws it.</summary>
public sealed class BillboardView : TurningProp
{
    /// <summary>What turns: without any, its own object.</summary>
    public Transform? Root { get; set; }

    protected override void OnDrawing(Camera camera) => (Root ?? Transform).LookAt(camera.Transform.Position);
}
