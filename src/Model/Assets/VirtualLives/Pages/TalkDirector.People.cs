/*
 * Keeps the people on the stage and turns acts into spawn, walk, turn and unspawn events. Act
 * changes who is present and which side they belong to; TakePlaces then compares each place with
 * PlaceOf and lets people walk. Performers hold the state as it will be when their events are
 * over, so later steps reckon from there. Walks do not move the clock: FreeFrom tells Say how long
 * to wait.
 */
using Side = Velmo.ScenarioCharacterLayout.Side;

namespace Velmo;

/// <content>Where people stand, how they get there, and which way they look.</content>
public sealed partial class TalkDirector
{
    /// <summary>In metres, and metres a second.</summary>
    private const float Apart = 0.95f, FromMiddle = 1.55f, Front = -0.9f, Row = 0.5f, Wings = 4.6f, Pace = 1.1f;

    /// <summary>Seconds that a turn of a quarter takes, and the shortest one.</summary>
    private const float QuarterTurn = 0.8f, ShortestTurn = 0.4f;

    /// <summary>So far one turns from the audience to whoever speaks.</summary>
    private const float Attention = 0.42f;

    /// <summary>Degrees that nobody would step for.</summary>
    private const float Glance = 8;

    private const string Waits = "wait", Walks = "walk", Steps = "step";

    /// <summary>
    /// Notes each movement in use, so that the finished talk lists what has to be made for it.
    /// Person 7 who walks gives "007_walk"; asking again writes the same entry.
    /// </summary>
    private string MotionOf(Performer performer, string gesture)
    {
        string key = FormattableString.Invariant($"{performer.Person.Id:000}_{gesture}");
        gestures[key] = (performer.Person.Id, gesture);
        return key;
    }

    /// <summary>Left and right are the audience's. Who shares a side stands beside each other, every second one a little behind.</summary>
    private Vector3 PlaceOf(Performer performer)
    {
        // The order of present decides who stands where on a side, and the performer has to be in
        // that list.
        Performer[] beside = [.. present.Where(it => SideOf(it) == SideOf(performer))];
        int number = Array.IndexOf(beside, performer);
        bool isMiddleFree = !present.Exists(static it => SideOf(it) == Side.Center);
        float middle = SideOf(performer) switch { Side.Left => -1, Side.Right => 1, _ => 0f } * (isMiddleFree && present.Count == 2 ? Apart : FromMiddle);
        // Two in the middle stand at x -0.475 and 0.475, the second 0.5 further back. Three on the
        // left of a group of four stand at -2.5, -1.55 and -0.6.
        return new Vector3(middle + (number - (beside.Length - 1) / 2f) * Apart, 0, Front + number % 2 * Row);
    }

    /// <summary>
    /// Whatever is neither left nor right counts as the middle.
    /// </summary>
    private static Side SideOf(Performer performer) => performer.Side is Side.Left or Side.Right ? performer.Side : Side.Center;

    /// <summary>
    /// The audience lies towards negative Z, so somebody in the middle faces it at 180 degrees.
    /// </summary>
    private static float TowardAudience(Vector3 place) => Angle(place, new Vector3(0, 0, -12));

    /// <summary>
    /// 0 looks along positive Z and 90 along positive X.
    /// </summary>
    private static float Angle(Vector3 from, Vector3 to) => float.RadiansToDegrees(MathF.Atan2(to.X - from.X, to.Z - from.Z));

    /// <summary>The shorter way round.</summary>
    private static float Difference(float from, float to) => MathF.IEEERemainder(to - from, 360);

    private void Spawn(Performer performer) => Add(new CharacterSpawnEvent
    {
        Character3dId = performer.Person.Id, Position = performer.Place, RotationY = performer.Turn, MotionKey = MotionOf(performer, Waits), FaicialKey = performer.Face,
    });

    private void Act(ActStep act)
    {
        // Nobody named means everybody present. They are copied first, because Leave takes people
        // out of that list during the loop.
        foreach (ScriptPerson person in act.People.Count > 0 ? act.People : [.. present.Select(static it => it.Person)])
        {
            if (act.Act == ScriptAct.Enter)
            {
                Enter(act, person);
                continue;
            }

            if (Find(act.Line, person, "does something") is not { } performer) continue;
            switch (act.Act)
            {
                case ScriptAct.Leave: Leave(performer, act.Manner.Side); break;
                // Only the side changes here; TakePlaces does the walking once all steps of the
                // line are played.
                case ScriptAct.Move: performer.Side = act.Manner.Side; break;
                case ScriptAct.LookAt when act.Target is { } target && Find(act.Line, target, "is looked at") is { } seen: Rotate(performer, Angle(performer.Place, seen.Place)); break;
                // Without a target who is present, the look goes 35 degrees past the audience:
                // from the middle, 215 points to the left.
                case ScriptAct.LookAt: Rotate(performer, TowardAudience(performer.Place) + (act.Manner.Side == Side.Left ? 35 : -35)); break;
                // Both angles point outward and to the back, away from the audience.
                case ScriptAct.TurnAway: Rotate(performer, performer.Place.X < 0 ? 290 : 70); break;
                case ScriptAct.Show: break;
                default: faults.Add(new ScriptFault(act.Line, $"{person.Name} cannot do that on a stage")); break;
            }

            if (act.Manner.Cue is { } cue) Show(performer, cue, 0);
        }
    }

    private void Enter(ActStep act, ScriptPerson person)
    {
        if (present.Exists(it => it.Person == person))
        {
            faults.Add(new ScriptFault(act.Line, $"{person.Name} enters, but is there"));
            return;
        }

        var performer = new Performer(person) { Side = act.Manner.Side };
        // Newcomers start in the wings, from the left unless their side is the right. TakePlaces
        // brings them in from there.
        performer.Place = new Vector3(SideOf(performer) == Side.Right ? Wings : -Wings, 0, Row);
        performer.Turn = TowardAudience(performer.Place);
        present.Add(performer);
        CheckPeople(act.Line);
        Spawn(performer);
    }

    private void Leave(Performer performer, Side side)
    {
        // Without a side they take the wing on their own half; from exactly the middle that is the
        // left one.
        bool isRight = side == Side.Right || (side != Side.Left && performer.Place.X > 0);
        float seconds = Walk(performer, new Vector3(isRight ? Wings : -Wings, 0, Row));
        Add(new CharacterUnspawnEvent { Character3dId = performer.Person.Id }, seconds);
        // They are off the list at once, though the unspawn waits for the end of the walk. The
        // others can close the gap meanwhile.
        present.Remove(performer);
    }

    /// <summary>Somebody came, went or moved: whoever stands elsewhere by now walks there.</summary>
    private void TakePlaces()
    {
        const float near = 0.1f;
        foreach (Performer performer in present)
            if (Vector3.Distance(performer.Place, PlaceOf(performer)) > near) Walk(performer, PlaceOf(performer));
    }

    private float Walk(Performer performer, Vector3 place)
    {
        // Has to be measured before the place is overwritten below. From the left wing to x -0.95
        // in front it is about 3.9 m, so 3.6 s.
        float seconds = MathF.Max(0.7f, Vector3.Distance(performer.Place, place) / Pace);
        (performer.Place, performer.Turn, performer.FreeFrom) = (place, TowardAudience(place), time + seconds);
        Add(new CharacterMoveEvent
        {
            Character3dId = performer.Person.Id, Position = place, MoveKey = MotionOf(performer, Walks), MotionKey = MotionOf(performer, Waits), RotationY = performer.Turn, Duration = seconds,
        });
        return seconds;
    }

    private void Rotate(Performer performer, float turn, float later = 0)
    {
        float way = MathF.Abs(Difference(performer.Turn, turn));
        // The old turn stays noted, so several small changes add up until one is worth a step.
        if (way < Glance) return;
        performer.Turn = turn;
        // 90 degrees take 0.8 s and 180 take 1.6 s; anything under 45 still takes 0.4 s.
        Add(new CharacterRotateEvent
        {
            Character3dId = performer.Person.Id, RotationKey = MotionOf(performer, Steps), RotationY = turn, Duration = MathF.Max(ShortestTurn, way / 90 * QuarterTurn),
        }, later);
    }
}
