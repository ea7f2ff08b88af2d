/*
 * Makes one looping animation for each mood of SmallPart and one for talking, which change nothing
 * but the picture in the face slot. Create turns pairs of a time and a mood into frames; where
 * there is no mood, the slot is emptied.
 */
using Velmo.Engine;

namespace Velmo.Content.Small;

/// <summary>Faces for a track above the body's: "face_joy" and its like hold until another one comes, and blink.</summary>
internal static class SmallFaces
{
    private const float Lasts = 3.4f, Blinks = 2.7f, Shut = 0.12f;

    /// <summary>
    /// The mood whose picture serves as shut eyes in a blink.
    /// </summary>
    private const string Closed = "dream";

    public static IEnumerable<SkelAnimation> Animations()
    {
        foreach (string mood in SmallPart.Moods)
        {
            // Moods with shut eyes don't blink; their second frame repeats the first just to give
            // the loop its 3.4 seconds. The others show Closed from 2.7 to 2.82.
            bool hasClosedEyes = mood is Closed or "laugh";
            yield return hasClosedEyes
                ? Create(SmallPart.FaceOf(mood), (0, mood), (Lasts, mood))
                : Create(SmallPart.FaceOf(mood), (0, mood), (Blinks, Closed), (Blinks + Shut, mood), (Lasts, mood));
        }

        // Syllables are uneven.
        yield return Create(
            SmallPart.FaceOf("talk"), (0, "joy"), (0.14f, null), (0.24f, "sing"), (0.36f, "joy"), (0.52f, null), (0.66f, "joy"), (0.74f, null), (0.82f, "sing"), (0.98f, null),
            (1.12f, Closed), (1.22f, "joy"), (1.36f, null), (1.5f, null));
    }

    private static SkelAnimation Create(string name, params (float From, string? Mood)[] moods) => new()
    {
        s_name = name,
        slot = new SkelAnimationSlot
        {
            timelineSets =
            {
                new SkelAnimationSlotTimelineSet
                {
                    vi_slotIndex = Array.FindIndex(SmallSkeleton.Slots, slot => slot.Name == SmallSkeleton.Face),
                    timelines = { new SkelAnimationSlotTimeline { frames = [.. moods.Select(each => new SkelAnimationSlotTimelineFrame { f_time = each.From, s_attachmentName = each.Mood is { } mood ? SmallPart.FaceOf(mood) : null })] } },
                },
            },
        },
    };
}
