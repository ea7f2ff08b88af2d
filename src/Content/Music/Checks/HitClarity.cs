namespace Velmo.Content.Music;

/// <summary>Whether a hand hears its hits: in their first 15 ms they must stand over the song, where both are bright.</summary>
internal static class HitClarity
{
    private const int Start = StereoSound.Rate * 15 / 1000;

    /// <summary>Decibels by which a hit stands over the song at nine of ten sung notes.</summary>
    public static double Measure(Score score, StereoSound song, float[] hit)
    {
        double own = Power(Bright(hit), 0);
        var middle = new float[song.Length];
        for (int i = 0; i < middle.Length; i++) middle[i] = (song.Left[i] + song.Right[i]) / 2;
        float[] music = Bright(middle);
        double[] over = [.. score.Voice.Select(sung => Over(sung.Note.Time)).Order()];
        return over[over.Length / 10];

        double Over(double time) => Tone.Decibels(Math.Sqrt(own / (Power(music, StereoSound.FrameAt(time)) + 1e-12)));
    }

    private static float[] Bright(float[] sound)
    {
        float[] copy = [.. sound];
        Filter.HighPass(2200).Run(copy);
        Filter.LowPass(8000).Run(copy);
        return copy;
    }

    private static double Power(float[] sound, int from)
    {
        double sum = 0;
        for (int i = from; i < from + Start; i++) sum += sound[i] * sound[i];
        return sum;
    }
}
