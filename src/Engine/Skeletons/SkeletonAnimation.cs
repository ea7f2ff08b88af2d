/*
 * Turns the timelines and events of an animation file into objects whose bones, constraints and
 * skins are numbers checked against one SkeletonData. The constructor runs TimelinesOf and
 * SignalOf to their end, so that a wrong number shows up while loading and not while playing. From
 * the finished arrays it then derives the length and the set of targets that Moves looks into.
 */
namespace Velmo.Engine;

/// <summary>A movement that any figure on the same bones can play.</summary>
public sealed class SkeletonAnimation
{
    /// <summary>
    /// Gathered once from Timelines, so that Moves need not walk through them. Timelines with equal
    /// targets share one entry.
    /// </summary>
    private readonly HashSet<TimelineTarget> targets;

    /// <exception cref="InvalidDataException">It moves something that the skeleton lacks.</exception>
    internal SkeletonAnimation(SkelAnimation file, SkeletonData data)
    {
        Name = file.s_name ?? "";
        try
        {
            // TimelinesOf does nothing until it is walked through. Spreading it into an array here
            // makes its exceptions arise inside this try block, where they get the animation's
            // name.
            Timelines = [.. TimelinesOf(file, data)];
            Signals = [.. file.events.frames.Select(frame => (frame.f_time, SignalOf(frame, data)))];
        }
        catch (InvalidDataException error)
        {
            // Stays the same type of exception, so those who catch InvalidDataException around a
            // whole skeleton or pack catch this one too.
            throw new InvalidDataException($"The animation \"{Name}\" does not fit: {error.Message}", error);
        }

        targets = [.. Timelines.Select(static timeline => timeline.Target)];
        // Events count as well: with timelines that end at 1.2 and an event at 1.5, the length is
        // 1.5. DefaultIfEmpty makes it 0 for an animation that has neither, where Max alone would
        // throw.
        Length = Timelines.Select(static timeline => timeline.Frames.End).Concat(Signals.Select(static signal => signal.Time)).DefaultIfEmpty().Max();
    }

    public string Name { get; }

    /// <summary>Seconds, up to its last frame.</summary>
    public float Length { get; }

    internal SkeletonTimeline[] Timelines { get; }

    /// <summary>
    /// In the order of the file; nothing sorts them by time here.
    /// </summary>
    internal (float Time, SkeletonSignal Signal)[] Signals { get; }

    internal bool Moves(TimelineTarget target) => targets.Contains(target);

    private static IEnumerable<SkeletonTimeline> TimelinesOf(SkelAnimation file, SkeletonData data)
    {
        foreach (SkelAnimationBoneTimelineSet set in file.bone.timelineSets)
        {
            // Checked once for the whole set, even when that holds no timelines. With 40 bones the
            // numbers 0 to 39 pass, and 40 throws.
            int bone = SkeletonData.Checked(set.vi_boneIndex, data.Bones.Count, "bone");
            foreach (SkelAnimationBoneTimeline timeline in set.timelines)
            {
                // A type that has no case here yields no timeline and raises no error.
                switch (timeline.b_timelineType)
                {
                    case SkeletonBinary.BONE_ROTATE:
                        yield return new RotationTimeline(bone, timeline.frames);
                        break;
                    case SkeletonBinary.BONE_TRANSLATE:
                        yield return new TranslationTimeline(bone, timeline.frames);
                        break;
                    case SkeletonBinary.BONE_SCALE:
                        yield return new ScaleTimeline(bone, timeline.frames);
                        break;
                    case SkeletonBinary.BONE_SHEAR:
                        yield return new ShearTimeline(bone, timeline.frames);
                        break;
                }
            }
        }

        foreach (SkelAnimationSlotTimelineSet set in file.slot.timelineSets)
        {
            int slot = SkeletonData.Checked(set.vi_slotIndex, data.Slots.Count, "slot");
            foreach (SkelAnimationSlotTimeline timeline in set.timelines)
            {
                if (timeline.b_timelineType == SkeletonBinary.SLOT_ATTACHMENT) yield return new AttachmentTimeline(slot, timeline.frames);
                // A timeline of two colours passes both this test and the next, so the same frames
                // yield two timelines, one for the colour and one for the dark colour. Plain
                // colour yields only the first.
                if (timeline.b_timelineType is SkeletonBinary.SLOT_COLOR or SkeletonBinary.SLOT_TWO_COLOR) yield return new ColorTimeline(slot, timeline.frames);
                if (timeline.b_timelineType == SkeletonBinary.SLOT_TWO_COLOR) yield return new DarkColorTimeline(slot, timeline.frames);
            }
        }

        foreach (SkelAnimationIKTimeline timeline in file.ik.timelines)
            yield return new IKTimeline(SkeletonData.Checked(timeline.vi_ikIndex, data.IK.Count, "IK constraint"), timeline.frames);
        foreach (SkelAnimationTransformTimeline timeline in file.transform.timelines)
            yield return new TransformTimeline(SkeletonData.Checked(timeline.vi_transformIndex, data.Transforms.Count, "transform constraint"), timeline.frames);
        foreach (SkelAnimationPathTimelineSet set in file.path.timelineSets)
        {
            int path = SkeletonData.Checked(set.vi_pathIndex, data.Paths.Count, "path constraint");
            foreach (SkelAnimationPathTimeline timeline in set.timelines)
            {
                switch (timeline.sb_timelineType)
                {
                    case SkeletonBinary.PATH_POSITION:
                        yield return new PathTimeline(TimelineKind.PathPosition, path, timeline.frames);
                        break;
                    case SkeletonBinary.PATH_SPACING:
                        yield return new PathTimeline(TimelineKind.PathSpacing, path, timeline.frames);
                        break;
                    case SkeletonBinary.PATH_MIX:
                        yield return new PathTimeline(TimelineKind.PathMix, path, timeline.frames);
                        break;
                }
            }
        }

        foreach (SkelAnimationSkinSet set in file.skin.skinSets)
        {
            // Needs the skins of the data to be there already, which is why SkeletonData builds
            // its animations after them.
            SkeletonSkin skin = data.Skins[SkeletonData.Checked(set.vi_skinIndex, data.Skins.Length, "skin")];
            // Looks only into the skin that the set names, without falling back on the default one
            // as a slot does. Where that finds nothing, or something without a shape, the timeline
            // is left out and the animation still loads.
            foreach (SkelAnimationSkinSlot slot in set.slots)
                foreach (SkelAnimationSkinDeformTimeline timeline in slot.timelines)
                    if (skin.Find(slot.vi_slotIndex, timeline.s_name ?? "") is ShapeAttachment bent) yield return new BendTimeline(bent.Shape, timeline.frames);
        }

        // One timeline at most, for all slots together. Without any frames there is none, and the
        // order at rest stays.
        if (file.drawOrder.vi_drawOrderCount > 0) yield return new DrawOrderTimeline(file.drawOrder.frames, data.Slots.Count);
    }

    private static SkeletonSignal SignalOf(SkelAnimationEventFrame frame, SkeletonData data)
    {
        SkelEvent it = data.Events[SkeletonData.Checked(frame.vi_eventIndex, data.Events.Count, "event")];
        // The whole number and the fraction come from the frame in any case. The text does so only
        // when the frame says that it has one; otherwise the event's own text stands in.
        return new SkeletonSignal(it.name ?? "", frame.vim_Int, frame.f_Float, frame.b_hasString != 0 ? frame.s_String : it.stringValue);
    }
}

/// <summary>An event of an animation, such as a foot that meets the ground.</summary>
public sealed record SkeletonSignal(string Name, int Int, float Float, string? String);
