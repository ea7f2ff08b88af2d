namespace Velmo.Engine;

/// <summary>
/// Lets sprites that stay <see cref="SpriteRenderer.IsMasked"/> show only where its picture is more opaque than <see cref="CutOff"/>.
/// With a picture that fades from one side to the other, a moving cut-off wipes them away.
/// </summary>
public sealed class SpriteMask : Component
{
    private static readonly ValueName CutOffName = "_CutOff";

    private readonly ShaderValues values = new();

    public Sprite? Sprite { get; set; }

    /// <summary>0 shows all that the picture touches, 1 nothing.</summary>
    public float CutOff { get; set; } = 0.5f;

    /// <summary>It acts on the order numbers from here …</summary>
    public int FirstOrder { get; set; } = int.MinValue;

    /// <summary>… up to here.</summary>
    public int LastOrder { get; set; } = int.MaxValue;

    internal bool ActsOn(SpriteRenderer sprite) =>
        Sprite.IsAlive() && sprite.SortingOrder >= FirstOrder && sprite.SortingOrder <= LastOrder;

    internal void Draw(DrawList list)
    {
        values.Set(CutOffName, CutOff);
        list.AddSprite(Sprite!, Transform.LocalToWorld, new Rect(-Sprite!.Pivot * Sprite.Size, Sprite.Size), Color.White, values: values);
    }

    private protected override void OnActiveChanged(bool isActive) => GameLoop.Current.Graphics.SpriteMasks.SetActive(this, isActive);
}
