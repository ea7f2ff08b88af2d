/*
 * Moves the simulation on by one time step: Age moves or removes the living particles, then Emit
 * adds new ones from the rate and the bursts. Living particles fill the array from 0 to Count
 * without gaps, and both removing and adding keep it so. Begin has to run first, as it sizes the
 * array, seeds the lots and sets the clock to minus the delay.
 */
namespace Velmo.Engine;

public sealed partial class ParticleSystem
{
    internal void Step(float seconds)
    {
        // The pause is checked here and not in Advance, because ShowAt advances a system that it
        // holds paused.
        if (!IsPaused) Advance(seconds);
    }

    private void Advance(float seconds)
    {
        // Ageing comes first, so a newborn is first seen at its birthplace with age 0.
        Age(seconds);
        if (isEmitting) Emit(seconds);
    }

    private void Age(float seconds)
    {
        for (int i = 0; i < Count; i++)
        {
            ref Particle particle = ref particles[i];
            particle.Age += seconds;
            // The index steps back with the removal, so the particle moved into the gap is still
            // aged in this step. The order of particles is not kept.
            if (particle.Age >= particle.Lifetime)
            {
                // The last one takes its place.
                particles[i--] = particles[--Count];
                continue;
            }

            particle.Velocity += Acceleration * seconds;
            // The system's own Velocity is added to the movement but not stored in the particle,
            // so changing it acts at once on those already flying.
            particle.Position += (particle.Velocity + Velocity) * seconds;
            particle.Rotation += Turning.At(particle.Age / particle.Lifetime, particle.Chance) * seconds;
        }
    }

    private void Emit(float seconds)
    {
        float before = time;
        time += seconds;
        // A negative time is the delay still running; the system keeps emitting status and waits.
        if (time < 0 || seconds <= 0) return;
        float until = Loops ? time : Math.Min(time, Duration);
        if (Emits)
        {
            float share = Duration > 0 ? time % Duration / Duration : 0;
            // The difference of two growing times would lose a particle now and then.
            float passed = before >= 0 && until == time ? seconds : until - Math.Max(before, 0);
            // Fractions carry over: a rate of 10 at 1/60 s owes a sixth of a particle per step. A
            // rate with two ends counts as their middle.
            owed += Rate.At(share, 0.5f) * passed;
            for (; owed >= 1; owed--) Add();
            // A burst fires as often as its count of passes grew in this step. A step that starts
            // at exactly 0 counts none before it, or a burst at time 0 would be lost.
            foreach (Burst burst in Bursts)
                for (int due = (TimesPassed(burst, until) - (before > 0 ? TimesPassed(burst, before) : 0)) * burst.Count; due > 0; due--) Add();
        }

        isEmitting = Loops || time < Duration;
    }

    private int TimesPassed(Burst burst, float now)
    {
        if (now < burst.Time) return 0;
        // Looping with duration 5, a burst at 1 has passed once at 5.9 and twice at 6.2.
        return Loops && Duration > 0 ? (int)((now - burst.Time) / Duration) + 1 : 1;
    }

    private void Add()
    {
        // When the array is full the birth is dropped, not put off, and draws no lots.
        if (Count >= particles.Length) return;
        (Vector3 place, Vector3 direction) = Emitter.Next(ref random);
        float share = Duration > 0 ? Math.Clamp(time / Duration, 0, 1) : 0;
        Vector3 velocity = direction * StartSpeed.At(share, random.NextFloat());
        if (IsInWorld)
        {
            place = Transform.TransformPoint(place);
            velocity = Vector3.TransformNormal(velocity, Transform.LocalToWorld);
        }

        // Each property draws its own lot, in the order written here; with a seed, another order
        // gives another picture. The least lifetime keeps age divided by lifetime finite.
        particles[Count++] = new Particle
        {
            Position = place,
            Velocity = velocity,
            Lifetime = Math.Max(Lifetime.At(share, random.NextFloat()), 1e-3f),
            Size = StartSize.At(share, random.NextFloat()),
            Rotation = StartRotation.At(share, random.NextFloat()),
            Color = StartColor.At(random.NextFloat()),
            Chance = random.NextFloat(),
        };
    }
}
