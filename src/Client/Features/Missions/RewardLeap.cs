namespace Velmo;

/// <summary>Lets the things in a reward dialog leap there from where the player has touched, and land with sparks.</summary>
internal static class RewardLeap
{
    private const float Time = 0.45f, LandTime = 0.3f, Delay = 0.1f, Height = 220, SizeAtStart = 0.75f, SizeAtEnd = 1.7f;

    /// <param name="from">A place in the world.</param>
    public static void Play(Vector3 from)
    {
        CommonRewardDialog? dialog = ScreenManager.Instance.SceneObject.GetComponentsInChildren<CommonRewardDialog>()
            .Find(static it => it.CurrentState == DialogState.PlayOpenAnimation);
        if (dialog is null) return;
        int turn = 0;
        foreach (UIPartsThumbnail thing in dialog.SceneObject.GetComponentsInChildren<UIPartsThumbnail>()) Leap(thing, from, Delay * turn++);
    }

    private static void Leap(UIPartsThumbnail thing, Vector3 from, float delay)
    {
        // Its picture moves and the thing itself stays where the dialog has put it.
        Transform picture = thing.SceneObject.Children[0].Transform;
        Vector3 home = picture.LocalPosition;
        Motion.To(static () => 0f, MoveTo, 1, Time).After(delay).With(Ease.InOutSine).On(thing).OnFinish(Land);
        MoveTo(0);

        void MoveTo(float t)
        {
            Vector3 start = thing.Transform.InverseTransformPoint(from);
            float arc = MathF.Sin(MathF.PI * t);
            picture.LocalPosition = Vector3.Lerp(start, home, t) + new Vector3(0, Height * arc, 0);
            picture.LocalScale = new Vector3(SizeAtStart + (SizeAtEnd - SizeAtStart) * t);
        }

        void Land()
        {
            picture.ScaleTo(1, LandTime).With(Ease.OutBack);
            Templates.Create("RewardSparks", thing.SceneObject).SetAsFirstSibling();
        }
    }
}
