namespace Velmo.Content.Music;

/// <summary>Turns sixteenths into seconds, with changes of tempo and with swing.</summary>
public sealed class TempoMap(double start, Swing swing)
{
    private readonly List<(int Step, double Time, double StepTime)> pieces = [];

    public void Change(int step, double tempo)
    {
        double time = pieces.Count == 0 ? start : EvenTimeOf(step);
        pieces.Add((step, time, 60 / tempo / 4));
    }

    /// <summary>Seconds from the first sample of the song.</summary>
    public double TimeOf(double step) => EvenTimeOf(swing.Move(step));

    private double EvenTimeOf(double step)
    {
        int i = pieces.Count - 1;
        while (i > 0 && pieces[i].Step > step) i--;
        return pieces[i].Time + (step - pieces[i].Step) * pieces[i].StepTime;
    }
}
