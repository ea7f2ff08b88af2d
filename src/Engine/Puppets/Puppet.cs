using System.Diagnostics.CodeAnalysis;

namespace Velmo.Engine;

/// <summary>
/// Shows a <see cref="PuppetModel"/>. In each frame its parameters begin at rest, clips and late updates say what is asked of it, then
/// springs swing and layers bend. Clips find a parameter by its id, as a property of this component.
/// </summary>
public sealed class Puppet : Renderer, INamedNumbers
{
    /// <summary>One for each <see cref="PuppetBlend"/>.</summary>
    private static readonly Material?[] Materials = [null, new(Shader.Find("Velmo/Add")), new(Shader.Find("Velmo/Multiply"))];

    /// <summary>Soft edges count whole: an iris that ended half a pixel before its eye would leave a bright rim.</summary>
    private static readonly ShaderValues WholeMask = new();

    static Puppet() => WholeMask.Set("_CutOff", 0.15f);

    [DisallowNull]
    public PuppetModel? Model
    {
        get => Pose?.Model;
        set => Pose = new PuppetPose(value);
    }

    /// <summary>None until it has a model. One that was made elsewhere saves the time that its first bending takes.</summary>
    public PuppetPose? Pose { get; set; }

    /// <summary>The pictures that its layers are painted on. A layer whose picture is missing does not show.</summary>
    public IReadOnlyList<Texture?> Pictures { get; set; } = [];

    /// <summary>The light that falls on the figure. What is transparent in it lets every layer shine through the ones above.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <inheritdoc cref="PuppetPose.Find"/>
    public PuppetValue? Find(string id) => Pose?.Find(id);

    /// <summary>From the painting to where it stands.</summary>
    private Matrix4x4 ToWorld => Matrix4x4.CreateTranslation(-Model!.Origin.X, -Model.Origin.Y, 0)
        * Matrix4x4.CreateScale(Model.UnitSize, -Model.UnitSize, 1) * Transform.LocalToWorld;

    /// <summary>Whether anything of it is at a place of the world: for touches.</summary>
    public bool IsAt(Vector3 place) => Pose is not null && Matrix4x4.Invert(ToWorld, out Matrix4x4 toPainting)
        && Pose.IsAt(Vector3.Transform(place, toPainting).AsVector2());

    FloatProperty? INamedNumbers.FindNumber(string name) => Find(name)?.Property;

    /// <summary>Adds the figure as it is bent now.</summary>
    public void AddTo(DrawList list)
    {
        if (Pose is null) return;
        Matrix4x4 toWorld = ToWorld;
        BentLayer[] masks = [];
        foreach (BentLayer layer in Pose.Layers)
        {
            if (layer.Opacity <= 0) continue;
            if (layer.MaskArray != masks) ChangeMask(list, masks, masks = layer.MaskArray, toWorld);
            Draw(list, layer, toWorld);
        }

        if (masks.Length > 0) list.PopMask();
    }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (Pose is not null && IsNear(camera)) AddTo(list);
    }

    private protected override void OnActiveChanged(bool isActive)
    {
        base.OnActiveChanged(isActive);
        GameLoop.Current.Puppets.SetActive(this, isActive);
    }

    /// <summary>Figures often stand side by side, each before a camera of its own. Whoever leans or lifts an arm stays within a box half as large again.</summary>
    private bool IsNear(Camera camera)
    {
        if (!camera.IsOrthographic) return true;
        Rect painted = Pose!.Painted;
        Matrix4x4 toWorld = ToWorld;
        Vector3 middle = Vector3.Transform(new Vector3(painted.Center, 0), toWorld);
        float reach = Vector3.TransformNormal(new Vector3(painted.Size, 0), toWorld).Length() * 0.75f;
        Vector3 away = Vector3.Abs(middle - camera.Transform.Position);
        return away.X < camera.HalfHeight * camera.Aspect + reach && away.Y < camera.HalfHeight + reach;
    }

    private void ChangeMask(DrawList list, BentLayer[] old, BentLayer[] masks, in Matrix4x4 toWorld)
    {
        if (old.Length > 0) list.PopMask();
        if (masks.Length == 0) return;
        list.BeginMask(isVisible: false);
        foreach (BentLayer mask in masks) Draw(list, mask, toWorld, WholeMask);
        list.EndMask();
    }

    private void Draw(DrawList list, BentLayer layer, in Matrix4x4 toWorld, ShaderValues? values = null)
    {
        Texture? picture = layer.Layer.Picture < Pictures.Count ? Pictures[layer.Layer.Picture].OrNone() : null;
        if (picture is null) return;
        Matrix4x4 all = new Matrix4x4(layer.Whole) * toWorld;
        Vector3 right = new(all.M11, all.M12, all.M13), down = new(all.M21, all.M22, all.M23), origin = new(all.M41, all.M42, all.M43);
        Color color = Tint.WithAlpha(Tint.A * layer.Opacity);
        ReadOnlySpan<float> x = layer.X, y = layer.Y;
        ReadOnlySpan<Vector2> texture = layer.Texture;
        Span<Vertex> vertices = list.AddTriangles(picture, texture.Length, layer.Corners, Materials[(int)layer.Layer.Blend], values);
        for (int i = 0; i < vertices.Length; i++) vertices[i] = new Vertex(origin + right * x[i] + down * y[i], color, texture[i]);
    }
}
