namespace Velmo;

/// <summary>
/// Camera work is written for people of one height. This lifts or lowers the cameras under its object, so that whoever they follow is as high in
/// the picture as somebody of that height.
/// </summary>
public sealed class CameraAdjustment : Component
{
    private float[] heightArray = [];

    public enum Target
    {
        None = -1,
        Character0 = 0,
        Character1 = 1,
        Character2 = 2,
        Character3 = 3,
        Character4 = 4,
    }

    /// <summary>In metres.</summary>
    public float DefaultHeight { get; set; } = 1.6f;

    /// <summary>Whom the cameras follow. Clips change it.</summary>
    public Target Follows { get; set; } = Target.None;

    /// <param name="heightArray">In metres, in the order of the formation.</param>
    public void SetCharacterHeight(float[] heightArray) => this.heightArray = heightArray;

    protected override void OnLateUpdate()
    {
        int who = (int)Follows;
        float offset = who >= 0 && who < heightArray.Length ? heightArray[who] - DefaultHeight : 0;
        Transform.LocalPosition = Transform.LocalPosition with { Y = offset };
    }
}
