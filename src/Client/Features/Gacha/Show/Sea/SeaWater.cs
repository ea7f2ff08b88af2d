/*
 * Draws the water as one flat quad for the viewer's camera and hands the shader the mirrored
 * picture, the clock and a ring for each note. The rings are worked out anew on each draw from the
 * times in SeaScore, the same ones that move the notes, so both stay together.
 */
namespace Velmo;

/// <summary>The surface: it mirrors, rings run over it, and it can turn to glass.</summary>
public sealed class SeaWater : SeaPainter
{
    private const int MostRings = 12;

    private static readonly ValueName MirrorValue = "_Mirror", SizeValue = "_Size", EyeValue = "_Eye", RingsValue = "_Rings", BreakValue = "_BreakAt", CalmValue = "_Calm", TimeValue = "_Time";

    private readonly Material material = new(Shader.Find("Velmo/SeaWater"));

    /// <summary>0 is a breathing sea, 1 is glass.</summary>
    public float Calm { get; set; }

    protected override void Draw(DrawList list, Camera camera)
    {
        // The water shows Sea.Mirror, so it has no place in the view from below.
        if (Sea.IsBelow(camera)) return;
        ShaderValues values = material.Values;
        values.Set(MirrorValue, Sea.Mirror);
        values.Set(SizeValue, new Vector4(camera.PixelWidth, camera.PixelHeight, 0, 0));
        values.Set(EyeValue, new Vector4(camera.Transform.Position, 0));
        values.Set(BreakValue, new Vector4(SeaScore.Break, 0));
        values.Set(CalmValue, Calm);
        values.Set(TimeValue, Sea.Breath);
        // One slot for each note, and Sea.Notes must fit into it; the slots left over stay zero.
        Span<Vector4> rings = stackalloc Vector4[MostRings];
        for (int i = 0; i < Sea.Notes.Length; i++) rings[i] = RingOf(i);
        values.Set(RingsValue, rings);
        const float wide = 400, near = -30, far = SeaStaff.Shore + 2;
        Place(list.AddQuads(Texture.White, 1, material), new Vector3(0, 0, (near + far) / 2), new Vector3(wide, 0, 0), new Vector3(0, 0, (far - near) / 2), Color.White);
    }

    /// <summary>A note falls in, and comes out again: where, how long ago, how hard.</summary>
    private Vector4 RingOf(int note)
    {
        const float sinks = 0.28f, lasts = 2.2f;
        Vector3 place = SeaStaff.Lanterns[note];
        // The first ring waits 0.28 s for the lantern to drop to the water. The second starts when
        // the note leaves it, one Flight before landing: for note 0 at 6.72 - 0.42 = 6.3 s.
        float since = Sea.Now - SeaScore.FallsAt(note) - sinks, sinceRise = Sea.Now - SeaScore.LandsAt(note) + SeaScore.Flight;
        // Checked first, since a note has one slot: the new ring replaces the old one even if that
        // still runs.
        if (sinceRise > 0) return new Vector4(place.X, place.Z, sinceRise, 0.8f);
        return since is > 0 and < lasts ? new Vector4(place.X, place.Z, since, 1) : default;
    }
}
