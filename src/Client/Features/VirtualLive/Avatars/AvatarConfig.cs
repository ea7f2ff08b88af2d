/*
 * Looks up the idle, walk and run motions by number in the master data at each access, and maps a
 * gesture type to its clip, with idle for types that have no clip of their own.
 */
namespace Velmo;

/// <summary>The movements that the game itself asks of avatars.</summary>
public static class AvatarConfig
{
    public const int PenlightColorCount = 10;

    private const int Idle = 1, Walk = 36, Run = 37;

    public static MasterAvatarMotion IdleMotion => MotionOf(Idle);

    public static MasterAvatarMotion WalkMotion => MotionOf(Walk);

    public static MasterAvatarMotion RunMotion => MotionOf(Run);

    public static AvatarMotionData GestureIdleMotion => new(IdleMotion);

    public static AvatarMotionData GestureSwingMotion { get; } = new("gesture_avatar_swing", false);

    public static AvatarMotionData GestureSwingMineMotion { get; } = new("gesture_avatar_swing_mine", false);

    public static AvatarMotionData GestureSasageMotion { get; } = new("gesture_avatar_sasage", false);

    public static AvatarMotionData GestureWaveMotion { get; } = new("gesture_avatar_wave", false);

    public static AvatarMotionData GetGestureMotion(GestureType type) => type switch
    {
        GestureType.Swing => GestureSwingMotion,
        GestureType.SwingMine => GestureSwingMineMotion,
        GestureType.Sasage => GestureSasageMotion,
        GestureType.Wave => GestureWaveMotion,
        _ => GestureIdleMotion,
    };

    /// <summary>
    /// A missing row throws here, so whoever reads the idle, walk or run motion gets a row and
    /// never null.
    /// </summary>
    private static MasterAvatarMotion MotionOf(int id) =>
        MasterDataManager.Instance.GetMasterAvatarMotion(id) ?? throw new InvalidDataException($"Avatars have no motion {id}");
}
