namespace Velmo;

/// <summary>Lets the things in a reward dialog leap there from where the player has touched.</summary>
internal static class RewardLeap
{
    private const float Time = 0.45f, Delay = 0.06f, Height = 160;

    /// <param name="from">A place in the world.</param>
    public static void Play(Vector3 from)
    {
        if (ScreenManager.Instance.SceneObject.GetComponentsInChildren<CommonRewardDialog>().LastOrDefault() is not { } dialog) return;
        int turn = 0;
        foreach (UIPartsThumbnail thing in dialog.SceneObject.GetComponentsInChildren<UIPartsThumbnail>()) Leap(thing, from, Delay * turn++);
    }

    private static void Leap(UIPartsThumbnail thing, Vector3 from, float delay)
    {
        // Its picture moves and the thing itself stays where the dialog has put it.
        Transform picture = thing.SceneObject.Children[0].Transform;
        Vector3 home = picture.LocalPosition;
        Motion.To(static () => 0f, MoveTo, 1, Time).After(delay).With(Ease.OutCubic).On(thing);
        MoveTo(0);

        void MoveTo(float t)
        {
            Vector3 start = thing.Transform.InverseTransformPoint(from);
            picture.LocalPosition = Vector3.Lerp(start, home, t) + new Vector3(0, Height * MathF.Sin(MathF.PI * t), 0);
            picture.LocalScale = new Vector3(0.7f + 0.3f * t);
        }
    }
}
