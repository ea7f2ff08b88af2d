namespace Velmo.Engine;

/// <summary>Where a content may stand along one axis, and how it moves there when no finger holds it.</summary>
internal readonly record struct ScrollRange(double Low, double High, double ViewLength, ScrollMovement Movement)
{
    /// <summary>The further out, the less a content follows the finger: at first by this share of its way.</summary>
    private const double Yield = 0.55;

    /// <summary>Units from the end, and units a second, that nobody sees any more.</summary>
    private const double RestDistance = 0.05, RestSpeed = 1;

    public double Clamp(double position) => Movement == ScrollMovement.Free ? position : Math.Clamp(position, Low, High);

    /// <summary>Where the content stands when the finger has drawn it to a position.</summary>
    public double Stretch(double drawn)
    {
        double end = Clamp(drawn), over = Math.Abs(drawn - end);
        if (over == 0 || Movement != ScrollMovement.Elastic || ViewLength <= 0) return end;
        return end + Math.Sign(drawn - end) * (1 - 1 / (over * Yield / ViewLength + 1)) * ViewLength;
    }

    /// <summary>The way back from <see cref="Stretch"/>: taken hold of beyond its end, the content does not jump.</summary>
    public double Unstretch(double shown)
    {
        double end = Clamp(shown), over = Math.Min(Math.Abs(shown - end), ViewLength * 0.99);
        if (over == 0 || Movement != ScrollMovement.Elastic || ViewLength <= 0) return end;
        return end + Math.Sign(shown - end) * (1 / (1 - over / ViewLength) - 1) * ViewLength / Yield;
    }

    /// <summary>
    /// Lets the content glide, and swing back from beyond its ends. Every phase is solved exactly up to the moment at which it ends, so the
    /// way is the same at any frame rate.
    /// </summary>
    /// <param name="friction">How fast speed is lost: after 1 s there is e^−friction of it.</param>
    /// <param name="pull">The force of the ends: the way back halves about every 1.7 ÷ pull seconds.</param>
    public void Move(ref double position, ref double speed, double seconds, double friction, double pull)
    {
        // Out, back over the other end and in again is the longest way through a frame.
        for (int phase = 0; phase < 4 && seconds > 0; phase++)
        {
            double end = Clamp(position);
            bool leaves = Movement != ScrollMovement.Free && ((speed > 0 && position >= High) || (speed < 0 && position <= Low));
            if (position == end && !leaves)
            {
                seconds -= Glide(ref position, ref speed, seconds, friction);
            }
            else if (Movement == ScrollMovement.Clamped)
            {
                (position, speed) = (end, 0);
            }
            else
            {
                seconds -= SwingBack(ref position, ref speed, end, seconds, pull);
            }
        }
    }

    /// <summary>Returns the seconds it took: fewer than there are when the content reached an end.</summary>
    private double Glide(ref double position, ref double speed, double seconds, double friction)
    {
        if (Math.Abs(speed) < RestSpeed)
        {
            speed = 0;
            return seconds;
        }

        double left = Math.Exp(-friction * seconds);
        double next = position + speed * (1 - left) / friction;
        double end = Clamp(next);
        if (next == end)
        {
            position = next;
            speed *= left;
            return seconds;
        }

        double leftAtEnd = 1 - (end - position) * friction / speed;
        position = end;
        speed *= leftAtEnd;
        return -Math.Log(leftAtEnd) / friction;
    }

    /// <summary>A spring that is damped so much that it just doesn't swing over.</summary>
    private static double SwingBack(ref double position, ref double speed, double end, double seconds, double pull)
    {
        double over = position - end, push = speed + pull * over;
        double crossing = over == 0 ? -1 : -over / push;
        bool crosses = crossing > 0 && crossing < seconds;
        double time = crosses ? crossing : seconds, left = Math.Exp(-pull * time);
        speed = (speed - pull * push * time) * left;
        position = crosses ? end : end + (over + push * time) * left;
        if (Math.Abs(position - end) < RestDistance && Math.Abs(speed) < RestSpeed) (position, speed) = (end, 0);
        return time;
    }
}
