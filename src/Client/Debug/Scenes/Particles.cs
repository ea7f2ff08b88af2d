/*
 * Sets up three particle systems before a plain camera and leaves them to run by themselves. Add
 * gives each the same seed, glow and fading colours, and OnCreated then sets its emitter, numbers
 * and forces. What OnCreated sets after Add replaces the shared value.
 */
namespace Velmo;

/// <summary>Three swarms by night: sparks of a hit, a fountain, and dust that drifts.</summary>
[Scene("Sparks, a fountain and drifting dust")]
public sealed class Particles : Component
{
    protected override void OnCreated()
    {
        Camera camera = new SceneObject("camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        camera.BackgroundColor = new Color(0.094f, 0.086f, 0.25f);

        ParticleSystem dust = Add("dust", Vector3.Zero, "#9bf7e8");
        dust.Emitter = new Emitter { Shape = EmitterShape.Box, Size = new Vector3(24, 10, 1) };
        (dust.Rate, dust.Lifetime, dust.StartSize, dust.StartSpeed) = (24, Spread.Parse("3..6"), Spread.Parse("0.04..0.14"), Spread.Parse("0.1..0.4"));
        // Replaces the ramp from Add, which starts opaque: dust has to fade in as well as out, or
        // it would pop up in mid-air.
        dust.ColorOverLife = ColorRamp.Parse("0:#ffffff00 0.3:#ffffffaa 1:#ffffff00");

        ParticleSystem fountain = Add("fountain", new Vector3(-4, -4, 0), "#ffbb00");
        fountain.Emitter = new Emitter { Shape = EmitterShape.Cone, Degrees = 26 };
        (fountain.Rate, fountain.Lifetime, fountain.StartSize, fountain.StartSpeed) = (160, 1.7f, Spread.Parse("0.12..0.3"), Spread.Parse("8..10"));
        // A particle sent straight up at 10 climbs 100 / 20 = 5 units, at 8 only 3.2, before it
        // falls.
        fountain.Acceleration = new Vector3(0, -10, 0);

        ParticleSystem hit = Add("hit", new Vector3(4, 0, 0), "#ff5599");
        hit.Emitter = new Emitter { Shape = EmitterShape.Ring, Size = new Vector3(0.6f) };
        (hit.Duration, hit.Rate, hit.Lifetime, hit.StartSize, hit.StartSpeed) = (0.5f, 0, 0.45f, Spread.Parse("0.15..0.5"), Spread.Parse("3..8"));
        // With a rate of 0 the sparks come from this burst alone, 40 at the start. They live 0.45
        // s, so they are gone before the duration of 0.5 s ends.
        hit.Bursts = [new Burst(0, 40)];
    }

    private static ParticleSystem Add(string name, Vector3 position, string color)
    {
        ParticleSystem system = new SceneObject(name).AddComponent<ParticleSystem>();
        system.Transform.Position = position;
        (system.Seed, system.Glow) = (1, 1);
        // Start colours lie between the swarm's own and white.
        system.StartColor = ColorRamp.Parse($"0:{color} 1:#ffffff");
        system.ColorOverLife = ColorRamp.Parse("0:#ffffff 0.6:#ffffffcc 1:#ffffff00");
        system.SizeOverLife = Spread.Parse("0:1 1:0.2");
        return system;
    }
}
