namespace Velmo;

/// <summary>Light on the judgement line and what flies up from it. Painted by a shader: one quad each, and all share a draw call.</summary>
public sealed class HitLight : HitEffect
{
    /// <summary>How far a light reaches from its note.</summary>
    public const float Beside = 1.8f, Above = 3.1f, Below = 0.7f;

    private const int Directions = 3;

    private static readonly Material Shine = new(Shader.Find("Velmo/Hit"));

    public HitForm Form { get; set; }

    /// <summary>Strings of the best hit. Worse ones have fewer, so that everybody sees how it went.</summary>
    public int Strings { get; set; } = 5;

    /// <summary>On the field.</summary>
    public static Rect AreaOf(in LaneHit hit)
    {
        float reach = hit.HalfWidth + Beside;
        return new Rect(FieldPlace.OnLine(hit.Left, hit.Right) - new Vector2(reach, Below), new Vector2(2 * reach, Above + Below));
    }

    public override void Paint(DrawList list, in LaneHit hit, float age)
    {
        int strings = hit.Result switch { NoteResult.Good => 1, NoteResult.Great => 3, _ => 5 };
        // The whole part of the texture coordinates says which light it is, the rest is the place in it.
        var part = new Rect(new Vector2((int)Form * Directions + (int)hit.Direction, Math.Min(strings, Strings)), Vector2.One);
        list.AddPicture(Texture.White, part, Transform.LocalToWorld, AreaOf(hit), Light.WithAlpha(age), Shine);
    }

    /// <summary>Glows lie under the string and the notes, the rest flies in front of them.</summary>
    protected override void OnCreated() => SortingOrder = Form is HitForm.Glow or HitForm.Wave ? FieldOrder.HitGlows : FieldOrder.Hits;
}
