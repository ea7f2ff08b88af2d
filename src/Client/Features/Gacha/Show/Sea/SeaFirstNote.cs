/*
 * Draws the first note on its way from the break in the water to a point one metre before the
 * viewer's eye, where it opens. Each call works everything out from Sea.Now and the SeaScore
 * times, so no progress is stored between frames.
 */
namespace Velmo;

/// <summary>What the water knew comes up to the viewer: the first note, which opens around them.</summary>
public sealed class SeaFirstNote : SeaPainter
{
    private const float Size = 3.2f;

    private static readonly ValueName ColorValue = "_Color", ShadeValue = "_Shade", AirValue = "_Air", LightValue = "_Light", OpenValue = "_Open";

    private readonly Material material = new(Shader.Find("Velmo/SealedNote"));

    protected override void Draw(DrawList list, Camera camera)
    {
        float now = Sea.Now;
        if (now < SeaScore.Rises || Sea.IsBelow(camera) || Sea.Notes is not [SealedNote first, ..]) return;
        float comes = Course.Share(now, SeaScore.Rises, SeaScore.Opens - 0.2f);
        Transform eye = camera.Transform;
        // The power makes it rush at first and then settle: with comes at 0.5, 1 - 0.5^2.2 puts it
        // about 78% of the way. The goal is read from the eye on each draw, so it follows a moving
        // camera.
        Vector3 place = Vector3.Lerp(SeaScore.Break - new Vector3(0, 0.6f, 0), eye.Position + eye.Forward, 1 - MathF.Pow(1 - comes, 2.2f));
        place += eye.Up * 0.5f * MathF.Sin(comes * MathF.PI);
        material.Values.Set(ColorValue, first.Color);
        material.Values.Set(ShadeValue, first.Shade);
        material.Values.Set(AirValue, first.Color with { A = 0.6f });
        material.Values.Set(LightValue, 0.9f + 0.3f * comes);
        material.Values.Set(OpenValue, Course.Smooth(now, SeaScore.Opens - 0.7f, SeaScore.Opens));
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(24 * (1 - comes)));
        Vector3 across = (eye.Right * cos + eye.Up * sin) * Size / 2, along = (eye.Up * cos - eye.Right * sin) * Size / 2;
        Place(list.AddQuads(Texture.White, 1, material), place, across, along, Color.White with { A = Course.Smooth(now, SeaScore.Rises, SeaScore.Rises + 0.2f) });
    }
}
