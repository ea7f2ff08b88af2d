namespace Velmo.Engine;

/// <summary>Takes touches in its rectangle and draws nothing: the ground of a scroll area, a cover that closes what lies over it.</summary>
public class TouchArea : Graphic
{
    protected override void Draw(DrawList list)
    {
    }
}
