/*
 * Steps a pose through time at 60 frames a second. Each frame starts from rest, takes the clips'
 * values, adds the idling, closes the eyes for blinks and then bends the figure. Time runs on
 * between calls, so idling and springs continue while clips start again at 0.
 */
using Velmo.Engine;

namespace Velmo.Content.Living;

/// <summary>Plays clips on a figure as the game does: idling under everything, a movement over it, a face over both.</summary>
internal sealed class Rehearsal
{
    private const float Frame = 1 / 60f;

    private readonly PuppetPose pose;
    private readonly Clip idle;
    private float time;

    public Rehearsal(LivingPerson person, Clip idle, PuppetSprings springs)
    {
        pose = new PuppetPose(person.Model);
        pose.SetSprings(springs);
        this.idle = idle;
    }

    public PuppetPose Pose => pose;

    public void Play(float seconds, params ReadOnlySpan<Clip> clips)
    {
        float start = time;
        // Runs at least once, so even 0 seconds leaves a bent pose.
        do
        {
            pose.Rest();
            foreach (Clip clip in clips) Apply(clip, time - start);
            float at = time % idle.Length;
            // Only the distance from rest is added: an idle value of 5 with a rest of 3 turns a
            // clip's 10 into 12.
            foreach (ClipTrack track in idle.Tracks) pose.Find(track.Property)!.Value += track.Curves[0]!.At(at) - pose.Find(track.Property)!.Parameter.Rest;
            float blink = 1;
            foreach (Clip clip in clips)
                foreach (ClipEvent mark in clip.Events) blink = MathF.Min(blink, Open(time - start - mark.Time));
            // Multiplied last, so a blink also shuts eyes that a clip or the idling has set.
            pose.Find(Ask.EyeLOpen.Id())!.Value *= blink;
            pose.Find(Ask.EyeROpen.Id())!.Value *= blink;
            pose.Bend(Frame);
            time += Frame;
        }
        while (time - start < seconds);
    }

    /// <summary>
    /// Falls from 1 to 0 within 0.06 seconds, stays shut until 0.08 and is open again at 0.2: both
    /// 0.03 and 0.14 give 0.5.
    /// </summary>
    private static float Open(float since) => since is < 0 or > 0.2f ? 1 : since < 0.06f ? 1 - since / 0.06f : MathF.Max(0, (since - 0.08f) / 0.12f);

    private void Apply(Clip clip, float at)
    {
        // Values are replaced, so a later clip wins over an earlier one; tracks unknown to the
        // figure are passed over.
        foreach (ClipTrack track in clip.Tracks)
            if (pose.Find(track.Property) is { } value) value.Value = track.Curves[0]!.At(clip.Loops ? at % clip.Length : at);
    }
}
