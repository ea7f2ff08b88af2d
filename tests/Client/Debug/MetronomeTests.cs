/*
 * Checks that a press is measured against the beat as it left the audio output. A virtual output
 * driven by the game clock records the samples, and the test finds the first beat in them and
 * presses near a later one.
 */
using Velmo.Engine.Tests;

namespace Velmo.Client.Tests;

public class MetronomeTests : GameTest
{
    [Theory]
    [InlineData(0.012, "+12 ms")]
    [InlineData(-0.03, "-30 ms")]
    public void A_press_is_measured_against_the_beat_that_was_heard(double late, string shown)
    {
        var heard = new List<float>();
        Game.Audio = AudioSystem.Stepped(
            new VirtualAudioOutput(samples =>
            {
                foreach (float sample in samples) heard.Add(sample);
            }),
            () => Game.Clock.UnscaledNow);
        var metronome = new SceneObject("metronome").AddComponent<Metronome>();
        Step(119);

        // The fifth beat comes two seconds after the first one.
        int first = heard.FindIndex(sample => sample != 0) / AudioFormat.Channels;
        // Samples of the channels are interleaved, hence the division by the channel count before
        // the one by the rate gives seconds. With late at -0.03, the press falls 1.97 seconds
        // after the first beat and shows "-30 ms".
        double press = (double)first / AudioFormat.SampleRate + 2 + late;
        while (RealTime < press) Step();
        // The press carries its own time, so the result does not depend on where the frame falls.
        Game.Devices.Press(default, press);
        Step();

        Assert.Equal(shown, metronome.Distance);
    }
}
