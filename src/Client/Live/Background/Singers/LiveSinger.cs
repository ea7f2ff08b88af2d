namespace Velmo;

/// <summary>Somebody who sings beside the lanes: lips follow the words, eyes close on long notes, and the body leans with the beat.</summary>
public sealed class LiveSinger : Component
{
    /// <summary>How a mouth looks on each vowel: open, laughing, round, wide.</summary>
    private static readonly Dictionary<char, (float Open, float Form, float Round, float Wide)> Vowels = new()
    {
        ['a'] = (1, 0.5f, 0, 0.3f), ['i'] = (0.4f, 1, 0, 0.9f), ['u'] = (0.45f, 0, 1, -0.6f), ['e'] = (0.65f, 0.7f, 0, 0.6f), ['o'] = (0.8f, 0.2f, 0.8f, -0.2f),
    };

    /// <summary>Notes that are held so long are sung with closed eyes.</summary>
    private const float LongNote = 0.75f;

    private const float StepSeconds = 0.45f, ArmsSeconds = 0.3f, BlinkEvery = 3.4f, BlinkSeconds = 0.16f;

    /// <summary>The lanes are in the light, and whoever sings. Who waits stands in the blue of the night.</summary>
    private static readonly Color Waiting = new(0.6f, 0.57f, 0.8f), Singing = new(0.98f, 0.95f, 0.98f);

    private Puppet puppet = null!;
    private SingerLight light = null!;
    private PuppetValue? headX, headY, headZ, bodyX, bodyY, bodyZ, sway, hop, breath, eyeL, eyeR, eyeSmile, gazeX, brow, open, form, round, wide, shoulder, elbow, armsOfOwn, armsToSing;
    private float side, top, pulse, come, lead, arms;

    /// <inheritdoc cref="LiveSingers.Fever"/>
    public float Fever { get; set; }

    /// <inheritdoc cref="LiveSingers.Below"/>
    public float Below { get; set; }

    /// <summary>How far this one has come, from 0 to 1.</summary>
    public float Presence => come;

    public void Setup(Puppet puppet, SingerLight light, bool isRight)
    {
        (this.puppet, this.light, side, top) = (puppet, light, isRight ? 1 : -1, TopOf(puppet));
        (headX, headY, headZ) = (Find("HEAD_X"), Find("HEAD_Y"), Find("HEAD_Z"));
        (bodyX, bodyY, bodyZ, sway, hop) = (Find("BODY_X"), Find("BODY_Y"), Find("BODY_Z"), Find("SWAY"), Find("HOP"));
        (breath, eyeL, eyeR, eyeSmile, gazeX, brow) = (Find("BREATH"), Find("EYE_L_OPEN"), Find("EYE_R_OPEN"), Find("EYE_SMILE"), Find("GAZE_X"), Find("BROW_LIFT"));
        (open, form, round, wide, shoulder, elbow) = (Find("MOUTH_OPEN_Y"), Find("MOUTH_FORM"), Find("MOUTH_ROUND"), Find("MOUTH_WIDE"), Find("SHOULDER_R"), Find("ELBOW_R"));
        armsToSing = Find("ARMS_SING");
        armsOfOwn = puppet.Pose!.Parameters.FirstOrDefault(static it => it.Id.StartsWith("PARAM_ARMS_", StringComparison.Ordinal) && it.Parameter.Rest > 0);
        Place();
    }

    /// <param name="time">Of the song.</param>
    /// <param name="note">What this one sings now or next.</param>
    /// <param name="leads">Whether the line is theirs.</param>
    public void Move(float time, SongVoicePart part, SongVoiceNote? note, bool isThere, bool leads)
    {
        float seconds = Time.DeltaTime;
        come = Step(come, isThere ? 1 : 0, seconds / (2 * StepSeconds));
        lead = Step(lead, leads ? 1 : 0, seconds / StepSeconds);
        arms = Step(arms, leads ? 1 : 0, seconds / ArmsSeconds);
        SceneObject.SetActive(come > 0);
        pulse = MathF.Cos(MathF.Tau * (time - part.time) / part.beat);
        Place();

        Add(armsToSing, arms);
        Add(armsOfOwn, -arms);
        Dance((time - part.time) / part.beat, part.lift == 2 ? 1 : 0.45f);
        Sing(time, note);
    }

    private static float Step(float value, float towards, float most) => value + Math.Clamp(towards - value, -most, most);

    private static void Add(PuppetValue? parameter, float value)
    {
        if (parameter is not null) parameter.Value += value;
    }

    private PuppetValue? Find(string name) => puppet.Find($"PARAM_{name}");

    /// <summary>On each beat the head nods; the weight goes from one leg to the other on every second one.</summary>
    private void Dance(float beat, float reach)
    {
        float nod = MathF.Cos(MathF.Tau * beat), lean = MathF.Sin(MathF.PI * beat + side * 0.4f);
        Add(headY, reach * (3 - 7 * nod));
        Add(headZ, reach * 6 * lean);
        Add(headX, -side * 9 + reach * 5 * lean);
        Add(bodyX, -side * 7 + reach * 5 * lean);
        Add(bodyY, reach * 1.5f * nod);
        Add(bodyZ, reach * -3 * lean);
        Add(sway, reach * 0.7f * lean);
        Add(hop, reach > 0.9f ? 0.5f * MathF.Abs(MathF.Sin(MathF.PI * beat)) : 0);
        // The free hand keeps to its own side of the lanes.
        Add(shoulder, arms * (-10 + reach * 4 * nod));
        Add(elbow, arms * (-22 + reach * 8 * nod));
        Add(breath, 0.5f + 0.5f * MathF.Sin(MathF.Tau * beat / 8));
        Add(gazeX, -side * 0.15f);
    }

    private void Sing(float time, SongVoiceNote? note)
    {
        float blink = MathF.Abs((time + side * 0.9f) % BlinkEvery - 0.5f * BlinkSeconds) / (0.5f * BlinkSeconds), eyes = MathF.Min(1, blink);
        if (note is not null && time > note.time - 0.06f)
        {
            float voice = Math.Clamp((time - note.time + 0.06f) / 0.08f, 0, 1) * Math.Clamp((note.end - time) / 0.07f, 0, 1);
            (float Open, float Form, float Round, float Wide) vowel = Vowels.GetValueOrDefault(note.vowel, (0.1f, 0.3f, 0, 0));
            Add(open, voice * vowel.Open);
            Add(round, voice * vowel.Round);
            Add(wide, voice * vowel.Wide);
            Add(form, voice * (vowel.Form - 0.6f));
            Add(brow, voice * 0.4f);
            if (note.end - note.time > LongNote)
            {
                float shut = Math.Clamp((time - note.time - 0.12f) / 0.15f, 0, 1) * Math.Clamp((note.end - time) / 0.12f, 0, 1);
                eyes = MathF.Min(eyes, 1 - shut);
                Add(eyeSmile, shut);
            }
        }

        if (eyeL is not null) eyeL.Value *= eyes;
        if (eyeR is not null) eyeR.Value *= eyes;
    }

    /// <summary>How far hat and hair reach up, in units of the figure's place.</summary>
    private static float TopOf(Puppet puppet)
    {
        float top = float.MaxValue;
        foreach (BentLayer layer in puppet.Pose!.Layers)
        {
            if (layer.Opacity <= 0) continue;
            for (int i = 0; i < layer.Texture.Length; i++) top = MathF.Min(top, Vector2.Transform(new Vector2(layer.X[i], layer.Y[i]), layer.Whole).Y);
        }

        return (puppet.Model!.Origin.Y - top) * puppet.Model.UnitSize;
    }

    /// <summary>Below the counters and beside the lanes: a tall window has more room above them, a wide one at the sides.</summary>
    private void Place()
    {
        float height = LiveCorner.HalfHeight, half = height * VelmoCameraAspect.CurrentAspect, room = MathF.Max(0, half - 5 * VelmoCameraAspect.TargetAspect);
        float front = lead * lead * (3 - 2 * lead), there = come * come * (3 - 2 * come);
        float full = 8.2f + 5.4f * (VelmoCameraAspect.HeightFactor - 1) + 0.3f * MathF.Min(room, 2), size = full * (0.93f + 0.07f * front);
        float away = half - 0.18f * full - 0.25f * room + 0.5f * (1 - there) * full;
        Transform.LocalPosition = new Vector3(side * away, height - 2.05f - Below - top * full - 0.2f * (full - size), 0);
        Transform.LocalScale = new Vector3(size);
        puppet.Tint = Color.Lerp(Waiting, Singing, front);
        light.Transform.LocalPosition = Transform.LocalPosition;
        (light.Size, light.Strength, light.Fever) = (size, there * (1 + 0.8f * Fever) * (0.25f + 0.75f * front) * (0.8f + 0.2f * pulse), Fever);
    }
}
