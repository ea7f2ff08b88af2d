namespace Velmo.Engine;

/// <summary>The last places of a dragged content, with the device's times: they tell how fast it is when the finger lets go.</summary>
internal sealed class ScrollTrace
{
    /// <summary>Long enough to even out a shaking hand, short enough to notice that it had stopped.</summary>
    private const double Seconds = 0.1;

    private readonly (double Time, ScrollPosition Position)[] places = new (double, ScrollPosition)[64];
    private int count;

    private ref (double Time, ScrollPosition Position) this[int index] => ref places[index % places.Length];

    public void Start(double time, ScrollPosition position)
    {
        count = 0;
        Add(time, position);
    }

    public void Add(double time, ScrollPosition position)
    {
        if (count > 0 && time <= this[count - 1].Time) count--;
        this[count++] = (time, position);
    }

    public Vector2 Velocity
    {
        get
        {
            (double time, ScrollPosition position) = this[count - 1];
            int first = count - 1, oldest = Math.Max(0, count - places.Length);
            while (first > oldest && this[first].Time > time - Seconds) first--;
            (double firstTime, ScrollPosition from) = this[first];
            if (firstTime == time) return Vector2.Zero;

            double tooOld = time - Seconds - firstTime;
            if (tooOld > 0)
            {
                double share = tooOld / (this[first + 1].Time - firstTime);
                ScrollPosition next = this[first + 1].Position;
                from = new ScrollPosition(double.Lerp(from.X, next.X, share), double.Lerp(from.Y, next.Y, share));
                firstTime = time - Seconds;
            }

            ScrollPosition way = position - from;
            return new Vector2((float)(way.X / (time - firstTime)), (float)(way.Y / (time - firstTime)));
        }
    }
}
