namespace Velmo.Engine;

/// <summary>Shows a mesh, coloured by its corners and by the "_MainTex" of its material.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (Mesh.IsAlive()) list.AddMesh(Mesh, Transform.LocalToWorld, SharedMaterial, Values);
    }
}
