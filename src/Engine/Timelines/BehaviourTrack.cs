/*
 * Gives each clip its own behaviour and tells it when the playhead enters, stays on and leaves
 * that clip. CreatePlayer collects the behaviours from CreateBehaviour and hands them to a Player,
 * whose Show compares each clip with the time and remembers in isOn which have been entered. Jumps
 * get no special care: a clip that is skipped over hears nothing.
 */
namespace Velmo.Engine;

/// <summary>A track whose clips each do something of their own.</summary>
public abstract class BehaviourTrack : TimelineTrack
{
    protected abstract TimelineBehaviour CreateBehaviour(TimelineClip clip);

    protected internal sealed override TrackPlayer CreatePlayer(TimelineDirector director, SceneObject? target)
    {
        var behaviours = new TimelineBehaviour[Clips.Count];
        for (int i = 0; i < behaviours.Length; i++)
        {
            // Director, Clip and Target are filled in only after this returns, so CreateBehaviour
            // cannot read them from the behaviour.
            behaviours[i] = CreateBehaviour(Clips[i]);
            (behaviours[i].Director, behaviours[i].Clip, behaviours[i].Target) = (director, Clips[i], target);
        }

        return new Player(behaviours);
    }

    private sealed class Player(TimelineBehaviour[] behaviours) : TrackPlayer
    {
        private readonly bool[] isOn = new bool[behaviours.Length];

        protected internal override void Begin()
        {
            foreach (TimelineBehaviour behaviour in behaviours) behaviour.OnGraphStart();
        }

        protected internal override void Show(double time, bool hasJumped, List<Action> calls)
        {
            // Whoever comes should find that the others have gone.
            for (int i = 0; i < behaviours.Length; i++)
                if (isOn[i] && !behaviours[i].Clip.Contains(time)) Leave(i);
            for (int i = 0; i < behaviours.Length; i++)
            {
                TimelineBehaviour behaviour = behaviours[i];
                if (!behaviour.Clip.Contains(time)) continue;
                if (!isOn[i])
                {
                    isOn[i] = true;
                    behaviour.OnEnter();
                }

                behaviour.OnFrame(behaviour.Clip.ContentTime(time));
            }
        }

        protected internal override void End()
        {
            for (int i = 0; i < behaviours.Length; i++)
            {
                // A behaviour that is still entered hears OnLeave before its OnGraphStop.
                if (isOn[i]) Leave(i);
                behaviours[i].OnGraphStop();
            }
        }

        private void Leave(int i)
        {
            // Cleared first, so that stopping the director from within OnLeave does not leave the
            // same clip twice.
            isOn[i] = false;
            behaviours[i].OnLeave();
        }
    }
}
