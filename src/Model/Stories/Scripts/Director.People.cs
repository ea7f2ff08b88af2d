/*
 * Turns the acts of a script line into steps of the scene: entrances, exits, moves, turns and
 * changes of clothes or light. Seat has to run first, for it plans in seats where everybody ends
 * up, and Enter, Move and OffsetOf read that plan. Act then carries out one act, person by person,
 * and MakeRoom shifts whoever still has the wrong offset. The actors in present keep their side,
 * pose and face up to date, and later turns are worked out from these.
 */
using ActionType = Velmo.ScenarioSnippetCharacterLayout.ActionType;
using Side = Velmo.ScenarioCharacterLayout.Side;
using Speed = Velmo.ScenarioSnippetCharacterLayout.LayoutMoveSpeedType;

namespace Velmo;

/// <content>Who comes and goes, where they stand and which way they look.</content>
public sealed partial class Director
{
    /// <summary>From the middle to a side, and how far those at the sides step back when somebody stands in the middle.</summary>
    private const float Step = 350, Room = 170;

    /// <summary>
    /// Searched in this order for a free place, so two who come together to an empty stage get left
    /// and right, and nobody has to step back. When all three are taken, Array.Find gives the
    /// default, Side.None.
    /// </summary>
    private static readonly Side[] Sides = [Side.Left, Side.Right, Side.Center];

    /// <summary>Where everybody will be when a line of the page is over.</summary>
    private readonly Dictionary<ScriptPerson, Side> seats = [];

    /// <summary>Places that somebody leaves in this line: whoever takes them waits.</summary>
    private readonly HashSet<Side> left = [];

    private static float XOf(Actor actor) => XOf(actor.Side);

    private static float XOf(Side side) => side switch
    {
        Side.Left => -Step,
        Side.Right => Step,
        _ => 0,
    };

    /// <summary>Finds a place for all whom a line moves, so that they can do it at once.</summary>
    private void Seat(IReadOnlyList<ActStep> acts)
    {
        seats.Clear();
        left.Clear();
        foreach (Actor actor in present) seats[actor.Person] = actor.Side;
        foreach (ActStep act in acts)
        {
            foreach (ScriptPerson person in PeopleOf(act))
            {
                if (act.Act == ScriptAct.Leave) seats.Remove(person);
                else if (act.Act is ScriptAct.Enter or ScriptAct.Move && act.Manner.Side != Side.None) seats[person] = act.Manner.Side;
            }
        }

        // Runs after exits and named places are in the plan, so an entrance without a side can use
        // a place that is given up, and cannot take one that a later act names.
        foreach (ActStep act in acts.Where(static act => act.Act == ScriptAct.Enter && act.Manner.Side == Side.None))
        {
            foreach (ScriptPerson person in act.People)
            {
                // Alone one stands in the middle.
                Side free = seats.Count == 0 && act.People.Count == 1 ? Side.Center : Array.Find(Sides, side => !seats.ContainsValue(side));
                // The person still gets the seat None, which the check for shared places passes
                // over, so the lack of room is not reported a second time.
                if (free == Side.None) faults.Add(new ScriptFault(act.Line, $"there is no room for {person.Name}: three people can stand there"));
                seats[person] = free;
            }
        }

        foreach (var same in seats.GroupBy(static seat => seat.Value, static seat => seat.Key.Name).Where(static seat => seat.Key != Side.None && seat.Count() > 1))
            faults.Add(new ScriptFault(acts.Count > 0 ? acts[^1].Line : 0, $"{string.Join(" and ", same)} stand in one place"));
    }

    /// <summary>
    /// An act that names nobody means everybody present. The copy is needed because Leave takes
    /// actors out of present while Act still goes through them.
    /// </summary>
    private IEnumerable<ScriptPerson> PeopleOf(ActStep act) => act.People.Count > 0 ? act.People : present.Select(static actor => actor.Person).ToArray();

    /// <summary>Elbows meet when somebody stands in the middle.</summary>
    private float OffsetOf(Side side) => seats.Count > 1 && seats.ContainsValue(Side.Center) ? Math.Sign(XOf(side)) * Room : 0;

    private void MakeRoom()
    {
        // Somebody may have come and gone.
        foreach (ScriptPerson gone in seats.Keys.Except(present.Select(static actor => actor.Person)).ToArray()) seats.Remove(gone);
        // Offsets are set from OffsetOf, so they can be compared exactly. When the middle empties,
        // somebody at the left goes from -170 back to 0.
        foreach (Actor actor in present.Where(actor => actor.OffsetX != OffsetOf(actor.Side)))
        {
            actor.OffsetX = OffsetOf(actor.Side);
            scene.Add(new ScenarioSnippetCharacterLayout(actor.Person.Id, ActionType.Move, Side.None, actor.Side, Speed.Slow) { SideToOffsetX = actor.OffsetX });
        }
    }

    private void Act(ActStep act)
    {
        // Each person who acts puts the next one back by NextTurn: 0, 0.35, 0.7 seconds. Whoever
        // is skipped with continue takes no time, so when three look at one of themselves, the
        // other two start at 0 and 0.35.
        float delay = 0;
        foreach (ScriptPerson person in PeopleOf(act))
        {
            if (act.Act == ScriptAct.Enter)
            {
                Enter(act, person, isOpening: false);
                continue;
            }

            if (Find(act.Line, person, DoesOf(act.Act)) is not { } actor) continue;
            switch (act.Act)
            {
                case ScriptAct.Leave: Leave(actor, act.Manner); break;
                case ScriptAct.Move: Move(actor, act.Manner); break;
                case ScriptAct.Shake: scene.Add(new ScenarioSnippetCharacterLayout(person.Id, ActionType.ShakeX, Side.None, Side.None, act.Manner.Speed)); break;
                case ScriptAct.Wear: ChangeClothes(actor, act.Manner.Clothes!); break;
                // Named people become holograms, while an act without names ends it for everybody
                // present; ChangeLight adds no step for those who are not holograms.
                case ScriptAct.Hologram: ChangeLight(actor, isHologram: act.People.Count > 0); break;
                case ScriptAct.TurnAway: Act(actor, act.Manner, TurnAway(actor), delay); break;
                case ScriptAct.LookAt when act.Target is null: Act(actor, act.Manner, TurnTo(actor, act.Manner.Side == Side.Right) ?? "", delay); break;
                case ScriptAct.LookAt when Find(act.Line, act.Target!, "is looked at") is { } target:
                    if (target == actor) continue;
                    Act(actor, act.Manner, Turn(actor, target) ?? "", delay);
                    break;
                // Reached when the target is not found. Without this case the default would still
                // play the face or gesture.
                case ScriptAct.LookAt: break;
                default: Act(actor, act.Manner, "", delay); break;
            }

            delay += NextTurn;
        }
    }

    private static string DoesOf(ScriptAct act) => act switch
    {
        ScriptAct.Leave => "leaves",
        ScriptAct.Move => "moves",
        _ => "does something",
    };

    /// <summary>A turn, a face or a gesture while nobody speaks.</summary>
    private void Act(Actor actor, ScriptManner manner, string turn, float delay)
    {
        // The turn was worked out before this call and may have set Pose already. A gesture
        // overwrites Pose in Shown, just as its motion wins over the turn below; a cue that yields
        // no motion keeps the turn.
        ScenarioSnippetTalkMotion shown = manner.Cue is { } cue ? Shown(actor, cue) : new ScenarioSnippetTalkMotion { FacialName = SameFace };
        scene.AddMotion(MotionFor(actor, shown.MotionName.Length > 0 ? shown.MotionName : turn, shown.FacialName), delay);
    }

    private void Enter(ActStep act, ScriptPerson person, bool isOpening)
    {
        if (present.Exists(it => it.Person == person))
        {
            faults.Add(new ScriptFault(act.Line, $"{person.Name} enters, but is there already"));
            return;
        }

        // The plan covers the whole line, so the offset already allows for somebody who takes the
        // middle in a later act.
        Side side = seats.GetValueOrDefault(person, Side.Center);
        var actor = new Actor(person) { Side = side, OffsetX = OffsetOf(side), Clothes = act.Manner.Clothes ?? "" };
        ScenarioSnippetTalkMotion? shown = act.Manner.Cue is { } cue ? Shown(actor, cue) : null;
        Side from = WayOf(side);
        present.Add(actor);
        Need(actor);
        if (isOpening)
        {
            if (shown?.MotionName is { Length: > 0 } first) scene.AddMotion(MotionFor(actor, first, shown.FacialName));
            return;
        }

        var entrance = new ScenarioSnippetCharacterLayout(person.Id, ActionType.Apper, from, side, act.Manner.Speed)
        {
            SideToOffsetX = actor.OffsetX, CostumeType = person.ModelIn(actor.Clothes), MotionName = shown?.MotionName is { Length: > 0 } motion ? motion : TowardOthers(actor),
            FacialName = shown?.FacialName ?? FaceOf(Calm),
        };
        scene.Add(entrance, waits: left.Contains(side));
        float delay = FirstTurn;
        foreach (Actor other in present.Where(other => other != actor))
        {
            // Those who look that way already are passed over without a gap: the first to turn
            // does so at 0.25 seconds, the next at 0.6.
            if (Turn(other, actor) is not { } turn) continue;
            scene.AddMotion(MotionFor(other, turn, SameFace), delay);
            delay += NextTurn;
        }
    }

    private void Leave(Actor actor, ScriptManner manner)
    {
        present.Remove(actor);
        left.Add(actor.Side);
        // WayOf gives either LeftOver or RightOver, so one comparison below tells which way to
        // turn. From the middle they go right only if the left is taken and the right is free.
        Side way = manner.Side == Side.None ? WayOf(actor.Side) : WayOf(manner.Side);
        scene.Add(new ScenarioSnippetCharacterLayout(actor.Person.Id, ActionType.Hide, Side.None, way, manner.Speed)
        {
            MotionName = TurnTo(actor, way == Side.RightOver) ?? "", FacialName = SameFace,
        });
    }

    private void Move(Actor actor, ScriptManner manner)
    {
        actor.Side = seats.GetValueOrDefault(actor.Person, actor.Side);
        actor.OffsetX = OffsetOf(actor.Side);
        scene.Add(new ScenarioSnippetCharacterLayout(actor.Person.Id, ActionType.Move, Side.None, actor.Side, manner.Speed) { SideToOffsetX = actor.OffsetX });
    }

    /// <summary>The other clothes are another model, which has to appear in the same place.</summary>
    private void ChangeClothes(Actor actor, string clothes)
    {
        actor.Clothes = clothes;
        Need(actor);
        scene.Add(new ScenarioSnippetCharacterLayout(actor.Person.Id, ActionType.Apper, actor.Side, actor.Side, Speed.Normal)
        {
            SideFromOffsetX = actor.OffsetX, SideToOffsetX = actor.OffsetX, CostumeType = actor.Person.ModelIn(clothes), FacialName = FaceOf(actor.Face),
        });
    }

    private void ChangeLight(Actor actor, bool isHologram)
    {
        if (actor.IsHologram == isHologram) return;
        actor.IsHologram = isHologram;
        scene.Add(
            new ScenarioSnippetSpecialEffect
            {
                EffectType = ScenarioSnippetSpecialEffect.SpecialEffectType.AttachCharacterShader, StringVal = isHologram ? "hologram" : "none",
                StringValSub = AssetBundleNames.GetScenarioEffectName("hologram"), IntVal = actor.Person.Id,
            },
            holdsUp: false);
    }

    /// <summary>Out of the picture on the side where nobody stands in the way.</summary>
    private Side WayOf(Side side) => side switch
    {
        Side.Left => Side.LeftOver,
        Side.Right => Side.RightOver,
        _ => present.Exists(static actor => actor.Side == Side.Left) && !present.Exists(static actor => actor.Side == Side.Right) ? Side.RightOver : Side.LeftOver,
    };

    /// <summary>
    /// Looks to where the others stand on average. From the left, with others in the middle and at
    /// the right, that is 175 against -350, so right; from the middle between two it is 0 against
    /// 0, and no turn is given. Average throws on an empty list, so being alone is tested first.
    /// </summary>
    private string TowardOthers(Actor actor)
    {
        Actor[] others = [.. present.Where(other => other != actor)];
        return others.Length == 0 || others.Average(XOf) == XOf(actor) ? "" : TurnTo(actor, others.Average(XOf) > XOf(actor)) ?? "";
    }

    /// <returns>None when they look there already.</returns>
    private static string? Turn(Actor actor, Actor toward) => TurnTo(actor, XOf(toward) > XOf(actor));

    /// <summary>
    /// Asking changes the pose, so a motion that is returned has to be played. A gesture overwrites
    /// the pose, after which the same turn is given again.
    /// </summary>
    private static string? TurnTo(Actor actor, bool isRight)
    {
        string pose = isRight ? "turn-right" : "turn-left";
        if (actor.Pose == pose) return null;
        actor.Pose = pose;
        return MotionOf(actor, pose);
    }

    /// <summary>
    /// Only somebody at the right turns away to the right; all others turn left. The pose makes
    /// HasTurnedAway true, which keeps Listen from turning them back.
    /// </summary>
    private static string TurnAway(Actor actor)
    {
        actor.Pose = actor.Side == Side.Right ? "away-right" : "away-left";
        return MotionOf(actor, actor.Pose);
    }

    /// <summary>
    /// Tells turns from gestures by the prefixes that TurnTo and TurnAway use. Actor.Now keeps a
    /// turn by it and drops a gesture, so a new kind of turn needs one of these prefixes.
    /// </summary>
    public static bool IsTurn(string pose) => pose.StartsWith("turn-", StringComparison.Ordinal) || pose.StartsWith("away-", StringComparison.Ordinal);

    internal static string MotionOf(Actor actor, string gesture) => new ScriptGesture { Name = gesture }.MotionOf(actor.Person);
}
