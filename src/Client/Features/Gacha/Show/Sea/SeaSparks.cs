/*
 * Draws three kinds of sparks as pure functions of time: nothing is simulated or stored, so a
 * spark's place follows from its index and the clock, and the two cameras agree without sharing
 * state. Draw turns Sea.Now into an age for each effect, and the landing and splinter methods
 * return early outside their own span. Fireflies follow the looping Sea.Breath instead, because
 * the wait has no fixed length.
 */
namespace Velmo;

/// <summary>Fireflies while the sea waits, the trail and the burst of each note that lands, splinters of the broken mirror.</summary>
public sealed class SeaSparks : SeaPainter
{
    private const int Fireflies = 46, Splinters = 110, Trail = 18, Burst = 12;

    protected override void Draw(DrawList list, Camera camera)
    {
        float now = Sea.Now;
        if (now < SeaScore.Leap) DrawFireflies(list, camera, 1 - Course.Smooth(now, SeaScore.Tap + 0.2f, SeaScore.Tap + 0.9f));
        foreach (SealedNote note in Sea.Notes) DrawLanding(list, camera, note, now - note.LandsAt);
        if (Sea.Reflection is { Breaks: true } && !Sea.IsBelow(camera)) DrawSplinters(list, camera, now - SeaScore.Breaks);
    }

    /// <summary>Each comes back to its place with the loop.</summary>
    private void DrawFireflies(DrawList list, Camera camera, float strength)
    {
        for (int i = 0; i < Fireflies; i++)
        {
            // When Breath grows by NightSea.Bars, turn grows by one full circle, so the path
            // closes. The flicker below multiplies turn by 1 or 2; a fraction there would make the
            // light jump at the loop.
            float turn = Sea.Breath * MathF.Tau / NightSea.Bars + Course.Chance(i, 1) * 9;
            var place = new Vector3((Course.Chance(i, 2) - 0.5f) * 22, 0.25f + 3.8f * Course.Chance(i, 3) * Course.Chance(i, 4), 2 + 20 * Course.Chance(i, 5));
            place += new Vector3(0.3f * MathF.Sin(turn), 0.2f * MathF.Cos(turn), 0);
            float light = (0.3f + 0.5f * MathF.Max(0, MathF.Sin(turn * (1 + i % 2) + i))) * strength;
            if (light > 0.01f) AddSpark(list, camera, place, 0.16f, new Color(1, 0.85f, 0.55f), light);
        }
    }

    private static void DrawLanding(DrawList list, Camera camera, SealedNote note, float age)
    {
        const float fades = 0.7f, bursts = 0.9f;
        // Age is negative while the note still flies, so the trail starts one Flight before the
        // landing.
        if (age is < -SeaScore.Flight or > bursts) return;
        for (int i = 0; i < Trail; i++)
        {
            // Seconds since the note passed this point. For i = 9, share is 0.5 and at the landing
            // old is 0.21, so the spark has 70% of its light left. Below 0 the note has not been
            // there yet.
            float share = (float)i / Trail, old = age + SeaScore.Flight * (1 - share);
            if (old is < 0 or > fades) continue;
            Vector3 place = note.OnFlight(share) - new Vector3(0, 1.5f * old * old, 0);
            float light = 0.9f * (1 - old / fades);
            // The flight begins half a metre under the water; sparks there are left out.
            if (place.Y > 0) AddSpark(list, camera, place, 0.5f * light, note.Color, light);
        }

        if (age < 0) return;
        for (int i = 0; i < Burst; i++)
        {
            float turn = i * MathF.Tau / Burst + Course.Chance(i, 6), reach = (0.9f + 1.3f * Course.Chance(i, 20)) * (1 - MathF.Exp(-age * 5)), light = 1 - age / bursts;
            // The ring is spread along the camera's own axes, so it is seen face on from either
            // camera, and age squared lets it sink.
            Vector3 place = note.Goal + camera.Transform.Right * MathF.Cos(turn) * reach + camera.Transform.Up * (MathF.Sin(turn) * reach - age * age);
            AddSpark(list, camera, place, 0.7f * light, note.Color, light);
        }
    }

    private static void DrawSplinters(DrawList list, Camera camera, float age)
    {
        const float lasts = 2;
        if (age is <= 0 or >= lasts) return;
        for (int i = 0; i < Splinters; i++)
        {
            // Splinters start up to a quarter of a second apart for chances from 0 to 1; until its
            // own time has come, one is not drawn.
            float own = age - 0.25f * Course.Chance(i, 31);
            if (own < 0) continue;
            float turn = Course.Chance(i, 32) * MathF.Tau, wide = (1.5f + 7 * Course.Chance(i, 33)) * own;
            Vector3 place = SeaScore.Break + new Vector3(
                MathF.Cos(turn) * wide * 1.5f, own * (3 + 6 * Course.Chance(i, 34)) - 2.2f * own * own, MathF.Sin(turn) * wide * 1.3f - 5 * own);
            // Full after a sixth of a second, then fading over the lifetime, while the sine makes
            // it glitter between 0.1 and 1 of that.
            float light = MathF.Min(1, own * 6) * (1 - own / lasts) * (0.55f + 0.45f * MathF.Sin(own * (14 + 10 * Course.Chance(i, 35)) + i));
            Color color = Color.Lerp(new Color(1, 0.55f, 0.8f), new Color(0.8f, 0.7f, 1), Course.Chance(i, 36)) with { A = 1 + Course.Chance(i, 37) };
            AddSpark(list, camera, place, 0.3f + 0.7f * Course.Chance(i, 38), color, light);
        }
    }
}
