/*
 * Draws the skeleton of the player on the same object. The player is looked up again once the kept
 * one is gone, and poses the skeleton just before the painter reads it.
 */
namespace Velmo.Engine;

/// <summary>Shows the skeleton of the <see cref="SkeletonPlayer"/> on its object.</summary>
public sealed class SkeletonRenderer : Renderer
{
    private readonly SkeletonPainter painter = new();
    private SkeletonPlayer? player;

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (!player.IsAlive()) player = SceneObject.GetComponent<SkeletonPlayer>();
        if (player?.Skeleton is not { Color.A: > 0 } skeleton) return;
        player.Pose();
        painter.Draw(list, skeleton, Transform.LocalToWorld, SharedMaterial, Values);
    }
}
