/*
 * Checks the mouth of a person: steered by hand, moved by the loudness of a voice, or following
 * the voice of somebody else. All of it is read from the parameter PARAM_MOUTH_OPEN_Y after a
 * number of frames.
 */
namespace Velmo.Client.Tests;

public class MouthTests : Model2DTest
{
    [Theory]
    [InlineData(60)]
    [InlineData(144)]
    public void A_mouth_goes_its_way_in_as_many_sixtieths_at_every_frame_rate(int rate)
    {
        ScenarioModel person = Speaker();
        person.Voice!.LipControlMode = Model2DVoice.LipMode.Manual;
        Step(2, 1.0 / rate);
        person.Voice.SetValue(1);
        List<float> seen = [];
        while (seen.Count < 3)
        {
            Step(1, 1.0 / rate);
            float open = MathF.Round(Value(person, "PARAM_MOUTH_OPEN_Y"), 4);
            // At 144 frames a second several frames show the same opening, so only new values are
            // kept.
            if (open > 0 && !seen.Contains(open)) seen.Add(open);
        }

        // What is missing to 1 shrinks by a quarter with each sixtieth: 0.4, 0.3, 0.225.
        Assert.Equal([0.6f, 0.7f, 0.775f], seen);
        person.Voice.Reset(isBlend: false);
        Step(60, 1.0 / rate);
        Assert.Equal(0, Value(person, "PARAM_MOUTH_OPEN_Y"), 2);
    }

    /// <summary>Also with the volume of voices turned down.</summary>
    [Theory]
    [InlineData(0.1, 0.2)]
    [InlineData(0.03, 0)]
    [InlineData(0.3, 0.4748)]
    [InlineData(0.9, 1)]
    public void Lips_follow_how_loud_a_voice_was_recorded(float level, float open)
    {
        float[] sound = new float[48_000];
        // One level throughout, so the moment of measuring does not matter.
        sound.AsSpan().Fill(level);
        Sounds.Load("voice", new CueSheetWriter().Add(new CueSource("hello", sound, 1) { Encoding = CueEncoding.Pcm }).ToArray());
        Sounds.SetupVolume(1, 1, 1, 0);
        ScenarioModel person = Speaker(), friend = Speaker();
        int ended = 0;
        person.Voice!.Play("hello", 1, () => ended++);
        // The friend plays no sound of its own but reads the first person's analyzer.
        friend.Voice!.PlayReference(person.Voice.CurrentAnalyzer, person.Voice.CurrentPlayback);
        Step(50);
        Assert.Equal((open, open), (Value(person, "PARAM_MOUTH_OPEN_Y"), Value(friend, "PARAM_MOUTH_OPEN_Y")), Near);
        // By now the voice is over, and both mouths must be shut.
        Step(60);
        Assert.Equal((0, 0), (Value(person, "PARAM_MOUTH_OPEN_Y"), Value(friend, "PARAM_MOUTH_OPEN_Y")), Near);
        Assert.Equal(1, ended);
    }

    [Fact]
    public void A_voice_that_nobody_knows_ends_at_once()
    {
        int ended = 0;
        Speaker().Voice!.Play("nobody", 1, () => ended++);
        Step(5);
        Assert.Equal((1, 1), (ended, TakeErrors().Length));
    }

    /// <summary>
    /// The deviations of both mouths are added up and must stay below 0.02 together.
    /// </summary>
    private static bool Near((float, float) one, (float, float) other) => MathF.Abs(one.Item1 - other.Item1) + MathF.Abs(one.Item2 - other.Item2) < 0.02f;

    private ScenarioModel Speaker()
    {
        ScenarioModel person = Make<ScenarioModel>();
        person.IsRender = true;
        return person;
    }
}
