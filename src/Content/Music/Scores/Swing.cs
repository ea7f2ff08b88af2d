namespace Velmo.Content.Music;

/// <summary>Makes the first of two notes longer: a share of 0.64 over 2 sixteenths each is the swing of a big band.</summary>
public readonly record struct Swing(int Steps, double Share)
{
    public static Swing None => new(1, 0.5);

    public double Move(double step)
    {
        double pair = 2 * Steps;
        double start = Math.Floor(step / pair) * pair;
        double place = (step - start) / pair;
        return start + pair * (place < 0.5 ? 2 * place * Share : Share + (2 * place - 1) * (1 - Share));
    }
}
