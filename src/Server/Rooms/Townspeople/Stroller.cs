/*
 * Walks a townsperson round a circle in the test scenes. OnJoined picks a starting angle, makes
 * the view and starts Step, which moves the angle on and sends the place and turn worked out from
 * it. Arrivals and stamps both end in Greet, which answers with a delayed stamp.
 */
using System.Numerics;
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>For the test scenes: walks round the middle, gets ready after some thought, greets whoever comes, and answers a stamp with a stamp.</summary>
internal sealed class Stroller(TownPerson person) : Townsperson(person)
{
    private const string Template = "Stroller";
    private const string Ready = "IS_READY";
    /// <summary>
    /// 1.2 / 4 is 0.3 radians a second, so one round takes about 21 seconds.
    /// </summary>
    private const float Speed = 1.2f, Radius = 4;

    private bool isAnswering;
    private float way;
    private int view;

    public override void OnJoined()
    {
        // Has to be set before Make, since Place and Turn are worked out from it.
        way = Dice.NextSingle() * MathF.Tau;
        view = Make(Template, Place, Turn);
        Walk(Step);
        After(Between(2, 6), () => Set(new() { [Ready] = true }));
    }

    public override void OnPlayerEntered(RoomPlayer player) => Greet(player);

    public override void OnCall(RoomPlayer sender, int sentAt, string name, CallArguments arguments)
    {
        if (name == RemoteCallNames.Stamp) Greet(sender);
    }

    protected override PropertyTable Introduce(UserDataAll data, PropertyTable room) => new() { [Ready] = false };

    private Vector3 Place => new(MathF.Sin(way) * Radius, 0, MathF.Cos(way) * Radius);

    /// <summary>
    /// A quarter turn ahead of the angle, to face along the circle: at 0 the place is (0, 0, 4) and
    /// the walk goes towards +X.
    /// </summary>
    private Quaternion Turn => Quaternion.CreateFromAxisAngle(Vector3.UnitY, way + (MathF.PI / 2));

    private void Step()
    {
        way += Speed / Radius * (float)TownBeat.Step;
        Sync(view, Place, Turn, Vector3.One);
    }

    /// <summary>Neighbours have said hello already, and nobody stammers.</summary>
    private void Greet(RoomPlayer player)
    {
        // While an answer is pending, further arrivals and stamps are dropped and not queued.
        if (isAnswering || IsNeighbour(player)) return;
        isAnswering = true;
        After(Between(0.6, 2), () =>
        {
            // Open again from here on, so the next stamp gets an answer of its own.
            isAnswering = false;
            Call(RemoteCallNames.Stamp, CallTarget.Others, 1);
        });
    }
}
