/*
 * Sums frame times and destroys its object once they exceed the limit; Setup restarts the count.
 */
namespace Kt;

/// <summary>Takes its object away after some time.</summary>
public sealed class DestroyAtTime : Component
{
    private float deleteAtTime = 1;
    private float currentTime;

    public void Setup(float deleteTime) => (currentTime, deleteAtTime) = (0, deleteTime);

    protected override void OnUpdate()
    {
        // Tested before this frame's time is added: with a limit of 1 and frames of 0.5, the
        // fourth update destroys.
        if (deleteAtTime < currentTime) SceneObject.Destroy();
        currentTime += Time.DeltaTime;
    }
}
