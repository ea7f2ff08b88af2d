using Velmo.Engine;

namespace Velmo.Content.Living;

/// <summary>What swings, and what sets it swinging: a fringe is quick, a long tail slow, and no two strands keep the same time.</summary>
internal static class Springs
{
    public static PuppetSprings All { get; } = new()
    {
        springs =
        [
            Of(Ask.SwingFringe, 95, 9, (Ask.HeadX, 0.55f), (Ask.HeadZ, 0.6f), (Ask.BodyZ, 1), (Ask.BodyX, 0.6f)),
            Of(Ask.SwingHairA, 42, 5.2f, (Ask.HeadX, 0.55f), (Ask.HeadZ, 0.6f), (Ask.BodyZ, 1), (Ask.BodyX, 0.6f)),
            Of(Ask.SwingHairB, 55, 5, (Ask.HeadX, 0.62f), (Ask.HeadZ, 0.6f), (Ask.BodyZ, 1), (Ask.BodyX, 0.6f)),
            Of(Ask.SwingHairC, 33, 4.6f, (Ask.HeadX, 0.5f), (Ask.HeadZ, 0.66f), (Ask.BodyZ, 1.1f), (Ask.BodyX, 0.6f)),
            Of(Ask.SwingCloth, 60, 7, (Ask.BodyZ, 1.4f), (Ask.BodyX, 1)),
        ],
    };

    private static PuppetSpring Of(Ask target, float stiffness, float damping, params ReadOnlySpan<(Ask Ask, float Factor)> follows)
    {
        var spring = new PuppetSpring { target = target.Id(), stiffness = stiffness, damping = damping };
        foreach ((Ask ask, float factor) in follows) spring.follows.Add(ask.Id(), factor);
        return spring;
    }
}
