/*
 * Turns the phrases of one dancer into movement that can be looked up by time. The constructor
 * does the work: it builds the stage path, then LayOut takes each phrase and passes its moments to
 * Add, which fills the curves of body and hands and the lists of leaps and looks. Feet get their
 * contacts from Step while the person stays in place, and from Walk when the phrase leads
 * elsewhere. Curves are finished once everything is in them. Phrases have to come in order of
 * their start, because lookups search back from the last entry.
 */
namespace Velmo;

/// <summary>Steps laid out over a song for one body: for every part of it, when it is where.</summary>
internal sealed class DanceScore
{
    /// <summary>In parts of a body each second, each second.</summary>
    private const float Gravity = 9.8f / 1.65f;

    private readonly DancerBody body;
    private readonly List<DancePhrase> phrases;
    private readonly HandCurves[] hands;
    private readonly FootPath[] feet;
    private readonly List<(double Land, float Flight, float Height)> leaps = [];
    private readonly List<(double Time, DancerLook Look)> looks = [];
    private readonly float steps;
    private readonly float lift;
    private readonly float character;

    public DanceScore(DancerBody body, List<DancePhrase> phrases, int seat)
    {
        (this.body, this.phrases) = (body, phrases);
        // Five people differ a little: who is ahead, who gives more.
        Late = 0.03f * MathF.Sin(seat * 2.4f);
        // Stays between 0.9 and 1.1 and depends on the seat alone, so a seat dances the same each
        // time; seat 0 gets about 1.08.
        character = 1 + 0.1f * MathF.Sin(seat * 1.7f + 1);
        // Whoever wears a skirt takes smaller steps and keeps the knees low.
        steps = body.SkirtLength > 0.28f ? 0.6f : body.SkirtLength > 0 ? 0.8f : 1;
        lift = body.SkirtLength > 0 ? 0.3f : 1;

        hands = [new HandCurves(), new HandCurves()];
        // Places in phrases are metres, but the joints belong to a model one metre tall, hence the
        // factor. Feet and LayOut read the path, so it has to exist before them.
        Path = new StagePath(phrases, 1 / body.Height);
        feet = [new FootPath(Path), new FootPath(Path)];
        foreach (DancePhrase phrase in phrases) LayOut(phrase);
        // Has to wait until the last phrase is laid out, since each phrase still adds to these
        // curves.
        foreach (MovementCurve curve in (MovementCurve[])[Hips, Seat, HipTurn, Chest, Head, Bounce]) curve.Finish();
        foreach (HandCurves hand in hands) hand.Finish();
    }

    public bool IsEmpty => phrases.Count == 0;

    public StagePath Path { get; }

    public MovementCurve Hips { get; } = new();

    /// <summary>X is 1 for somebody who sits, y how far the hips are then from where they are at rest.</summary>
    public MovementCurve Seat { get; } = new();

    public MovementCurve HipTurn { get; } = new();

    public MovementCurve Chest { get; } = new();

    public MovementCurve Head { get; } = new();

    public MovementCurve Bounce { get; } = new();

    /// <summary>Beats by which this person is behind the others.</summary>
    public float Late { get; }

    /// <summary>How high the ball of a foot is that stands.</summary>
    public float Ground => body.Rig.BallOf(1).Y;

    /// <summary>
    /// Side 1 is the left and -1 the right, here and in FootOf.
    /// </summary>
    public HandCurves HandOf(int side) => hands[side > 0 ? 1 : 0];

    public FootPath FootOf(int side) => feet[side > 0 ? 1 : 0];

    /// <returns>How long a beat is, and how many have passed.</returns>
    public (double Beat, double Phase) BeatAt(double time)
    {
        // Before the first phrase this stops at 0 and the phase is negative; in a gap the earlier
        // phrase goes on counting. There must be a phrase, so ask IsEmpty first.
        int i = phrases.Count - 1;
        while (i > 0 && phrases[i].Start > time) i--;
        return (phrases[i].Beat, (time - phrases[i].Start) / phrases[i].Beat);
    }

    /// <param name="flight">0 on the floor, 1 at the highest point.</param>
    public float AirAt(double time, out float flight)
    {
        flight = 0;
        foreach ((double land, float length, float height) in leaps)
        {
            // Runs from 0 at take-off to 1 at landing. With a landing at 10 s and 0.4 s of flight,
            // 9.8 s gives 0.5, the top of the parabola below.
            float t = (float)(time - land) / length + 1;
            if (t is <= 0 or >= 1) continue;
            flight = 4 * t * (1 - t);
            return height * flight;
        }

        return 0;
    }

    public (DancerLook From, DancerLook To, float Share) LookAt(double time)
    {
        const float change = 0.25f;
        int i = looks.Count - 1;
        while (i > 0 && looks[i].Time - change > time) i--;
        // A look starts to appear 0.25 s before its time and is complete on it: for one at 8 s,
        // 7.875 s gives a share of 0.5. The first look has none before it and blends with itself.
        return i < 0 ? default : (looks[Math.Max(0, i - 1)].Look, looks[i].Look, Math.Clamp((float)(time - looks[i].Time) / change + 1, 0, 1));
    }

    private void LayOut(DancePhrase phrase)
    {
        Standing from = Path.At(phrase.Start), to = Path.At(phrase.End);
        // In model lengths and degrees. Smaller shifts count as standing, and the step's own feet,
        // leaps and spins are kept.
        bool isWalk = Vector2.Distance(from.Place, to.Place) > 0.03f || MathF.Abs(from.Turn - to.Turn) > 10;
        // Steps repeat in turn until the beats are full: 12 beats begin a second step, whose later
        // half is cut off below. The 0.01 keeps rounding from starting one more.
        for (int i = 0; i * DanceStep.Beats < phrase.Beats - 0.01f; i++)
        {
            DanceStep step = phrase.Steps[i % phrase.Steps.Count];
            double start = phrase.Start + i * DanceStep.Beats * phrase.Beat;
            bool isBeside = MathF.Abs(from.Place.X) > 0.05f;
            // Handed steps are never mirrored. One that looks inwards goes by the side of the
            // stage on which the phrase starts, and only near the middle by what the phrase says.
            bool isMirrored = !step.IsHanded && (step.LooksInwards && isBeside ? from.Place.X < 0 : phrase.IsMirrored);
            Bounce.Add(start, new Vector3(step.Bounce * phrase.Verve), phrase.Beat, Manner.Flowing);
            foreach (StepMoment moment in step.Moments)
            {
                double time = start + moment.Beat * phrase.Beat;
                // A moment on the end itself is left out, so that it does not compete with the
                // first moment of a phrase that follows directly.
                if (time < phrase.End - 0.01) Add(isMirrored ? moment.Mirrored() : moment, time, phrase, step.Manner, isWalk);
            }

            if (step.Holds) break;
        }

        if (isWalk) Walk(phrase, from, to);
    }

    private void Add(StepMoment moment, double time, DancePhrase phrase, Manner manner, bool isWalk)
    {
        float verve = phrase.Verve * character;
        // Who walks keeps the hips over the feet.
        Put(Hips, moment.Hips * new Vector3(verve * steps, MathF.Min(1, verve), verve) * (isWalk ? 0.3f : 1));
        // Null leaves the seat as it was, while 0 makes the person stand up again. A seat at 0.3
        // under hips that rest at 0.5 gives a y of -0.2.
        if (moment.Seat is { } seat) Seat.Add(time, seat > 0 ? new Vector3(1, seat - body.Rig.Rest(body.Rig.Hips).Y, 0) : default, phrase.Beat, Manner.Flowing);
        Put(HipTurn, moment.HipTurn * verve);
        Put(Chest, moment.Chest * verve);
        Put(Head, moment.Head);
        if (moment.Left is { } left) HandOf(1).Add(body.Rig, 1, left, time, phrase.Beat, manner, verve);
        if (moment.Right is { } right) HandOf(-1).Add(body.Rig, -1, right, time, phrase.Beat, manner, verve);
        // An unknown name throws here, and so out of the constructor.
        if (moment.Look is { } look) looks.Add((time, Enum.Parse<DancerLook>(look, ignoreCase: true)));
        // Walk sets the feet of such a phrase, so leaps, spins and foot marks are dropped; hands,
        // head and looks have already been added.
        if (isWalk) return;

        double way = phrase.Beat * (manner == Manner.Flowing ? 0.7 : 0.5);
        if (moment.Leap > 0)
        {
            // As long as it takes to fall from there, but never more than a beat.
            float height = moment.Leap * verve, flight = MathF.Min(2 * MathF.Sqrt(2 * height / Gravity), (float)phrase.Beat * 0.95f);
            // The height is worked out again from the flight, so a capped leap gets lower instead
            // of falling too fast. A leap of 0.2 needs 0.52 s; with beats of 0.5 s it gets 0.475 s
            // and reaches about 0.17.
            leaps.Add((time, flight, flight * flight * Gravity / 8));
            // The feet travel exactly as long as the body is in the air.
            way = flight;
        }

        if (moment.Spin != 0) Path.AddSpin(time - 1.5 * phrase.Beat, time, moment.Spin);
        Step(moment, time, phrase.Beat, way);

        void Put(MovementCurve curve, Vector3? value)
        {
            if (value is { } there) curve.Add(time, there, phrase.Beat, manner);
        }
    }

    private void Step(StepMoment moment, double time, double beat, double way)
    {
        (Vector2 Place, float Turn) left = Spot(1, moment.LeftFoot), right = Spot(-1, moment.RightFoot);
        double leftTime = time, rightTime = time;
        // Nobody moves both feet at once without a leap: the one with the shorter way goes first.
        const float same = 0.008f;
        // A foot without contacts reports a distance of 0, so the very first moment sets both feet
        // down together.
        if (moment is { Leap: 0, LeftFoot: not null, RightFoot: not null } && FootOf(1).Distance(left.Place) is var one && FootOf(-1).Distance(right.Place) is var other && MathF.Min(one, other) > same)
        {
            // The two landings are half a beat apart, so 0.45 of a beat lets one foot land before
            // the other leaves.
            way = beat * 0.45;
            if (one < other) leftTime = Earlier(1);
            else rightTime = Earlier(-1);
        }

        if (moment.LeftFoot is { } leftFoot) FootOf(1).Add(leftTime, left.Place, left.Turn, HeelOf(leftFoot), leftFoot.Lift * lift, way);
        if (moment.RightFoot is { } rightFoot) FootOf(-1).Add(rightTime, right.Place, right.Turn, HeelOf(rightFoot), rightFoot.Lift * lift, way);

        float HeelOf(in FootMark foot) => foot.Lift > 0 ? foot.Heel * MathF.Min(1, lift * 2) : foot.Heel;

        // Half a beat early if that is more than 0.2 beats after the foot's last contact,
        // otherwise half a beat late. With beats of 0.5 s and a moment at 10 s, that is 9.75 s if
        // the last contact was before 9.65 s, else 10.25 s.
        double Earlier(int side) => time - beat * 0.5 > FootOf(side).LastTime + beat * 0.2 ? time - beat * 0.5 : time + beat * 0.5;

        (Vector2, float) Spot(int side, FootMark? mark)
        {
            if (mark is not { } foot) return default;
            Standing standing = Path.At(time + 1e-4);
            Vector3 ball = body.Rig.BallOf(side);
            // A skirt also limits how far ahead a raised foot goes: 0.3 * 1.35 is about 0.4, less
            // than the 0.6 or 0.8 of a standing one.
            float ahead = foot.Lift > 0 ? MathF.Min(steps, lift * 1.35f) : steps;
            // Marks count outwards, which is towards negative X for the left foot.
            var beside = new Vector2(ball.X - side * foot.Place.X * steps, ball.Z + foot.Place.Y * ahead);
            return (standing.ToStage(beside), standing.Turn + side * foot.Toes);
        }
    }

    /// <summary>A foot on each beat, which the body passes while it stands, and both beside it at the end.</summary>
    private void Walk(DancePhrase phrase, in Standing from, in Standing to)
    {
        // The foot on the side of the goal begins, so the legs do not cross; straight ahead it is
        // the left.
        int side = from.FromStage(to.Place).X > 0 ? -1 : 1;
        // Far ways take two steps a beat.
        float far = Vector2.Distance(from.Place, to.Place) / phrase.Beats;
        double pace = phrase.Beat * (far > 0.16f ? 0.5 : 1), last = phrase.End - phrase.Beat;
        // Landings run from one beat after the start to one beat before the end, which leaves a
        // beat to stand. Eight beats at one step each give seven landings.
        for (double time = phrase.Start + phrase.Beat; time < last + pace * 0.5 + 0.01; time += pace, side = -side)
        {
            // The last two landings, one for each foot, use the final place. Earlier ones use
            // where the body will be about half a step later, so that it passes over the foot.
            Standing there = time > last - pace * 1.5 ? to : Path.At(time + pace * 0.55);
            Vector3 ball = body.Rig.BallOf(side);
            FootOf(side).Add(time, there.ToStage(new Vector2(ball.X, ball.Z)), there.Turn + side * 10, 0, 0, pace * 0.85);
        }
    }

    /// <summary>All that a hand does.</summary>
    public sealed class HandCurves
    {
        private readonly List<(double Time, float Way, HandForm Form)> forms = [];

        public MovementCurve Wrist { get; } = new();

        /// <summary>1 for a hand on something that does not go with the chest.</summary>
        public MovementCurve Fixed { get; } = new();

        public MovementCurve Palm { get; } = new();

        public MovementCurve Fingers { get; } = new();

        public MovementCurve Elbow { get; } = new();

        public void Add(Rig rig, int side, HandMark mark, double time, double beat, Manner manner, float verve)
        {
            HandSpot spot = mark.Spot;
            // Marks are written with X outwards, so the left hand has it negated.
            Vector3 mirror = new(-side, 1, 1), reach = (spot.Place + mark.Beside) * mirror * rig.ArmLength, shoulder = rig.FromShoulder(side, default);
            // Spots at shoulder, middle and head are measured in arm lengths, those at body and
            // floor directly in the model.
            Vector3 wrist = spot.From switch
            {
                // Smaller dances keep the hands nearer.
                HandAnchor.Shoulder => shoulder + reach * MathF.Min(1, 0.8f + 0.2f * verve),
                HandAnchor.Middle => shoulder with { X = 0 } + reach,
                HandAnchor.Body or HandAnchor.Floor => (spot.Place + mark.Beside) * mirror,
                _ => rig.Rest(rig.Head) + new Vector3(0, 0.07f, 0.01f) + reach,
            };
            // Wrist.Last is still the previous place here, as the arc is worked out before the new
            // one is added. The first place has nothing to swing from.
            Wrist.Add(time, wrist, beat, manner, Wrist.IsEmpty ? default : Arc(Wrist.Last - shoulder, wrist - shoulder, new Vector3(-side * 0.5f, 0, 0.7f)));
            Fixed.Add(time, new Vector3(spot.From == HandAnchor.Floor ? 1 : 0), beat, Manner.Flowing);
            Palm.Add(time, spot.Palm * mirror, beat, manner);
            Fingers.Add(time, spot.Fingers * mirror, beat, manner);
            Elbow.Add(time, spot.Elbow * mirror, beat, manner);
            forms.Add((time, (float)beat * 0.4f, mark.Form));
        }

        public void Finish()
        {
            foreach (MovementCurve curve in (MovementCurve[])[Wrist, Fixed, Palm, Fingers, Elbow]) curve.Finish();
        }

        public (HandForm Form, HandForm Next, float Share) FormAt(double time)
        {
            int i = forms.Count - 1;
            while (i > 0 && forms[i].Time - forms[i].Way > time) i--;
            // Each form is complete on its time and starts 0.4 beats earlier: with beats of 0.5 s,
            // one at 4 s is half there at 3.9 s.
            return i < 0 ? default : (forms[Math.Max(0, i - 1)].Form, forms[i].Form, Math.Clamp((float)(time - forms[i].Time) / forms[i].Way + 1, 0, 1));
        }

        /// <summary>Hands swing around the shoulder, outwards and ahead, instead of going straight through the body.</summary>
        private static Vector3 Arc(Vector3 from, Vector3 to, Vector3 aside)
        {
            float far = Vector3.Distance(from, to), reach = (from.Length() + to.Length()) / 2;
            Vector3 middle = (from + to) / 2, round = middle + aside * far * 0.3f;
            // Gives the offset from the straight middle, at the mean distance from the shoulder.
            // From straight down to straight up the middle is the shoulder itself, and the hand is
            // led around it at full reach. Without a direction to push in, the way stays straight.
            return round.LengthSquared() > 1e-8f ? Vector3.Normalize(round) * reach - middle : default;
        }
    }
}
