/*
 * Draws a ring of notes with trails of sparks, reckoned anew in each frame from Age alone. At
 * gives the place of a note from its turn, its age and its pull, and Draw uses it for the note and
 * for the sparks behind it. One painter draws one side of the picture only, so the whole ring
 * takes two, with AreBehind set differently.
 */
namespace Velmo;

/// <summary>Ten notes circle around the picture, faster and narrower, until each is drawn into the string.</summary>
public sealed class CirclingNotes : PicturePainter
{
    private const int Count = 10, Trail = 6;
    private const float Room = 5.2f, Reach = 5.6f, Deep = 2.4f;

    private static readonly ValueName ColorValue = "_Color", ShadeValue = "_Shade", AirValue = "_Air", LightValue = "_Light";
    private static readonly Color Pale = new(1, 0.95f, 0.86f), PaleShade = Color.Parse("#c6b2e8");

    private readonly Material paper = new(Shader.Find("Velmo/SealedNote"));
    /// <summary>
    /// One set for each note, since they share a material but differ in colour and light.
    /// </summary>
    private readonly ShaderValues[] each = [.. Enumerable.Range(0, Count).Select(static _ => new ShaderValues())];

    /// <summary>Those that are farther away than the picture.</summary>
    public bool AreBehind { get; set; }

    protected override void Draw(DrawList list, Camera camera)
    {
        for (int i = 0; i < Count; i++)
        {
            // Notes start 0.05 apart and their pull ends 0.045 apart: the first at 1.55, the last
            // at 1.955.
            float age = Age - 0.05f * i, pull = Course.In(Age, 0.7f, 1.55f + 0.045f * i), turn = i * MathF.Tau / Count + age * 1.5f + 5 * pull;
            Vector3 place = At(turn, age, pull);
            // Skips notes not yet started, those already drawn in, and those on the other
            // painter's side.
            if (age < 0 || pull >= 1 || place.Z > Distance != AreBehind) continue;
            bool isOwn = i % 2 == 0;
            ShaderValues values = each[i];
            values.Set(ColorValue, isOwn ? Color : Pale);
            values.Set(ShadeValue, isOwn ? Color.Lerp(Color * new Color(0.8f, 0.5f, 0.6f), PaleShade, 0.1f) : PaleShade);
            values.Set(AirValue, Color with { A = 0.7f });
            values.Set(LightValue, 0.85f + 0.4f * pull);
            AddQuad(list, Texture.White, paper, place, new Vector2(0.25f * Room * Course.Back(age, 0, 0.35f) * (1 - 0.6f * pull)), 0, Color.White, values);
            // Dividing by 8 and 7 keeps even the sixth spark above zero: a quarter of the size, a
            // seventh of the strength.
            for (int k = 1; k <= Trail; k++) AddSpark(list, camera, At(turn - k * 0.09f, age, pull), 0.34f * (1 - k / 8f), Color, 0.55f * (1 - k / 7f));
        }
    }

    private static Vector3 At(float turn, float age, float pull)
    {
        // At a pull of 0.5 the full reach of 5.6 is down to 2.8; at 1 the note is in the centre,
        // at the picture's own distance.
        float reach = (1 - pull) * Reach * Course.Out(age, 0, 0.5f);
        return new Vector3(MathF.Cos(turn) * reach, MathF.Sin(turn + 0.5f) * reach * 0.36f * (1 - 0.7f * pull), Distance + MathF.Sin(turn) * Deep * (1 - pull));
    }
}
