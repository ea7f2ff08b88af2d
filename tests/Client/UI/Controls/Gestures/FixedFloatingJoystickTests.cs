/*
 * Leads a joystick through the life of one touch: unseen, shown under the finger, pushed,
 * released. A second finger moves meanwhile and must have no influence.
 */
namespace Velmo.Client.Tests;

public class FixedFloatingJoystickTests : UITest
{
    [Fact]
    public void Appears_under_the_first_finger_and_leaves_with_it()
    {
        FixedFloatingJoystick stick = Templates.Create<FixedFloatingJoystick>(Root);
        int ups = 0;
        stick.OnJoystickUp += _ => ups++;
        Step();
        CanvasGroup canvas = stick.Background!.SceneObject.GetComponentInParent<CanvasGroup>()!;
        Assert.Equal(0, canvas.Alpha);

        Do("press -300 0, move -300 10");
        Assert.Equal(0.8f, canvas.Alpha);
        // The background stands where the finger is after its small move, not where it was put
        // down.
        Assert.Equal(0, Vector3.Distance(new Vector3(-300, 10, 0), stick.Background.LocalPosition), 0.001f);

        Do("press2 300 0, move2 300 300");
        Assert.Equal(0, stick.Direction.Length(), 0.001f);
        Do("move -300 500");
        // 490 units further up the direction still has a length of 1.
        Assert.Equal(0, Vector2.Distance(Vector2.UnitY, stick.Direction), 0.001f);

        Do("release");
        // Letting go hides the stick, clears the direction and tells of it once.
        Assert.Equal((0, Vector2.Zero, 1), (canvas.Alpha, stick.Direction, ups));
    }
}
