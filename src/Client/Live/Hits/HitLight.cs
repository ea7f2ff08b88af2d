using Velmo.Engine;

namespace Velmo;

/// <summary>Light on the judgement line, and the strings with note heads that a hit sends up. Painted by a shader, one quad each.</summary>
/// <param name="Left">The first lane that it covers, also between lanes.</param>
/// <param name="Strings">The better the hit, the more: up to 5.</param>
/// <param name="Lean">To which side the strings fly: −1 to 1.</param>
public readonly record struct HitLight(float Left, float Right, HitColor Color, int Strings = 0, float Lean = 0)
{
    private const float Above = 2.5f, Below = 0.7f;

    private static readonly Material Paint = new(Shader.Find("Velmo/Hit"));

    public static HitColor ColorOf(INote note) => note switch
    {
        { Type: NoteType.Critical } => HitColor.Critical,
        { Category: NoteCategory.Flick } => HitColor.Flick,
        { Category: NoteCategory.Long or NoteCategory.Connection } => HitColor.Hold,
        _ => HitColor.Tap,
    };

    /// <summary>Compiles the shader, while there is time.</summary>
    public static void WarmUp() => GameLoop.Current.Graphics.WarmUp(Paint.Shader);

    /// <param name="age">From 0 when it begins to 1 when it is gone.</param>
    public void Draw(DrawList list, in Matrix4x4 toWorld, float age, float opacity = 1)
    {
        float halfWidth = (Right - Left + 1) * LiveConfig.widthX / 2, reach = halfWidth + LiveConfig.widthX;
        var area = new Rect(FieldPlace.OnLine(Left, Right) - new Vector2(reach, Below), new Vector2(2 * reach, Above + Below));
        // The whole part of the texture coordinates says which light it is, the rest is the place in it.
        var part = new Rect(new Vector2((int)Color, Strings), Vector2.One);
        list.AddPicture(Texture.White, part, toWorld, area, new Color(halfWidth, age, Lean, opacity), Paint);
    }
}
