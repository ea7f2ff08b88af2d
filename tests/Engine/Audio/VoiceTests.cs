namespace Velmo.Engine.Tests.Audio;

public class VoiceTests
{
    /// <summary>Alone it waits until it is there, so that nothing is left out. In a band it joins in where the others are.</summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 3 * 128)]
    public void A_sound_that_is_still_being_decoded_holds_up_no_band(bool keepsPace, int expected)
    {
        var sound = new Sound(48_000, 1);
        for (int i = 0; i < sound.Frames; i++) sound.Samples[i] = (short)i;
        var voice = new Voice(0, static _ => { });
        voice.Obey(new MixerCommand(MixerOrder.Start, 0) { Sound = sound, Volume = 1, KeepsPace = keepsPace });
        var block = new float[128 * AudioFormat.Channels];
        for (int i = 0; i < 3; i++) Assert.False(voice.Mix(block, i * 128));
        sound.Ready = sound.Frames;
        Assert.True(voice.Mix(block, 3 * 128));
        Assert.Equal(expected, block[0] * 32768, 1);
    }
}
