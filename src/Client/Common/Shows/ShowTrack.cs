namespace Velmo;

/// <summary>
/// Shows parts of an object, each for as long as its clip lasts, and tells its painters how long they have been there. A clip has the path of its
/// part as its name.
/// </summary>
public sealed class ShowTrack : BehaviourTrack
{
    protected override TimelineBehaviour CreateBehaviour(TimelineClip clip) => new Behaviour();

    private sealed class Behaviour : TimelineBehaviour
    {
        private SceneObject? part;
        private ShowPainter[] painters = [];

        protected override void OnGraphStart()
        {
            part = Target?.FindByPath(Clip.Name);
            if (part is null) LogUtility.LogWarning("{0} has no part \"{1}\"", Target?.Name ?? "Nobody", Clip.Name);
            painters = [.. part?.GetComponentsInChildren<ShowPainter>(includeInactive: true) ?? []];
            part?.SetActive(false);
        }

        protected override void OnEnter() => part?.SetActive(true);

        protected override void OnFrame(double time)
        {
            foreach (ShowPainter painter in painters) painter.Age = (float)time;
        }

        /// <summary>What ends with the timeline stays, so that no empty picture follows it.</summary>
        protected override void OnLeave()
        {
            bool isLast = Clip.End >= Director.Duration && Director.Time >= Clip.End;
            if (!isLast && part.IsAlive()) part!.SetActive(false);
        }
    }
}
