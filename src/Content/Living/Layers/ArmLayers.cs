using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Living;

/// <summary>All arms that one person can have. While two sets change, each is whole for a moment; arms come from where the others leave.</summary>
internal sealed class ArmLayers
{
    /// <summary>Degrees that a shoulder has to go while its arm fades in or out.</summary>
    private const float Arrival = 34;

    private readonly PullBook pulls;
    private readonly Posture posture;
    private readonly List<Arm> arms = [];

    /// <param name="stance">How the trunk stands that all arms belong to.</param>
    public ArmLayers(LayerSheet sheet, Traits person, Outfit outfit, Pose stance, IReadOnlyList<ArmSet> sets, PullBook pulls, Posture posture)
    {
        (this.pulls, this.posture) = (pulls, posture);
        foreach (int side in (int[])[-1, 1])
        {
            foreach (IGrouping<string, ArmSet> same in sets.GroupBy(set => set.LineOf(side)))
                arms.Add(new ArmKit(sheet, person, outfit, stance, side).Paint(same.Key, [.. same.Select(set => set.name)]));
        }
    }

    /// <param name="Sets">The sets that it belongs to.</param>
    /// <param name="Near">Forearm and hand, once more over what lies on the chest.</param>
    internal sealed record Arm(int Side, string[] Sets, Joints Joints, ArmPlace Place, PaintedLayer Whole, PaintedLayer? Near);

    public void Add(LayerStack stack, ArmPlace place)
    {
        foreach (Arm arm in arms)
        {
            if (place == (arm.Place == ArmPlace.Behind ? ArmPlace.Behind : ArmPlace.Beside)) Add(stack, arm, arm.Whole);
            if (arm.Near is { } near && place == arm.Place) Add(stack, arm, near);
        }
    }

    private void Add(LayerStack stack, Arm arm, PaintedLayer layer)
    {
        int shown = pulls.Of(new PuppetDial(pulls.Arms(arm.Sets), new Vector2(0.2f, 0), new Vector2(0.5f, 1)));
        bool isLeft = arm.Side < 0;
        // A hanging arm leaves upwards and comes back from there, a lifted one from below.
        float from = arm.Joints.End.Y > arm.Joints.Bend.Y ? Arrival : -Arrival;
        int shoulder = pulls.Of(new PuppetDial(
            [new PuppetShare((int)(isLeft ? Ask.ShoulderL : Ask.ShoulderR), -arm.Side), .. pulls.Arms(arm.Sets, arm.Side * from)],
            new Vector2(-90, -90 - arm.Side * from), new Vector2(90, 90 - arm.Side * from)));
        stack.Add(layer, layer.Places, posture.OfArm(layer.Places, arm.Joints,
        (
            shoulder, pulls.Of(isLeft ? Ask.ElbowL : Ask.ElbowR, -arm.Side), pulls.Of(isLeft ? Ask.WristL : Ask.WristR, -arm.Side)
        )), shown);
    }
}

/// <summary>Where an arm lies between the layers of its body.</summary>
internal enum ArmPlace
{
    /// <summary>The trunk hides it.</summary>
    Behind,
    Beside,

    /// <summary>Its forearm lies over bow and collar, while its shoulder lies under them.</summary>
    OnChest,

    /// <summary>Its hand even lies over the face.</summary>
    OnFace,
}
