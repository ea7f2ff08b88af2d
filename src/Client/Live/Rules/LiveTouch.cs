namespace Velmo;

/// <summary>A touch in the measures of the judge.</summary>
/// <param name="Source">As the device told it.</param>
/// <param name="Position">On the field, in the units of its judgement points.</param>
/// <param name="Time">Chart time at which the hand pressed, moved or let go, which is before the frame that shows it.</param>
/// <param name="MoveTime">Chart time at which its movement began.</param>
/// <param name="Movement">Centimetres in a sixtieth of a second, so that a flick needs the same hand at any frame rate.</param>
public readonly record struct LiveTouch(Touch Source, Vector2 Position, float Time, float MoveTime, Vector2 Movement)
{
    public int FingerId => Source.FingerId;

    public TouchPhase Phase => Source.Phase;
}
