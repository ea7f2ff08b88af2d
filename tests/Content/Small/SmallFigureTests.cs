/*
 * Checks the small figures in two ways: whether their feet hold still on the ground while walking
 * and running, and whether each drawn part fits its frame. The first test steps a skeleton through
 * a motion and compares the ankle's movement with that of the ground. The second paints each part
 * into a bitmap of its frame's size and looks for paint along the edges.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Small;
using Velmo.Engine;

namespace Velmo.Content.Tests;

public sealed class SmallFigureTests
{
    /// <summary>Between two moments, in seconds.</summary>
    private const float Moment = 1 / 60f;

    public static TheoryData<int> People => [.. TraitsReader.All.Keys.Order()];

    /// <summary>The town moves everybody equally fast, so this is also whether feet slide there.</summary>
    [Theory]
    [MemberData(nameof(People))]
    public void A_foot_stays_where_it_stands(int person)
    {
        Traits traits = TraitsReader.All[person];
        var data = new SkeletonData(SmallSkeleton.Create(Manner.Of(traits).Animations(Stature.Of(traits))), []);
        foreach ((string motion, float speed) in new[] { (Manner.Walk, Gait.WalkingSpeed), (Manner.Run, Gait.RunningSpeed) })
        {
            foreach ((string side, int ahead) in new[] { ("_f", -1), ("_b", 1) })
            {
                var skeleton = new Skeleton(data);
                var tracks = new SkeletonTracks(data);
                tracks.Play(0, motion + side, loops: true);
                // Speed of the ground in pixels per second, signed by the direction of the motion.
                float lowest = float.MaxValue, ground = ahead * speed * SmallPicture.Pixels;
                var steps = new List<(float Height, float Slip)>();
                for (float time = 0; time < data.FindAnimation(motion + side)!.Length; time += Moment)
                {
                    // Order matters: the first call advances by nothing and reads the present
                    // pose, the second moves the same tracks on by one moment.
                    Vector2 before = AnkleOf(skeleton, tracks, 0), after = AnkleOf(skeleton, tracks, Moment);
                    lowest = MathF.Min(lowest, after.Y);
                    // A foot that stands moves against the ground, and the two cancel: at -300
                    // pixels a second the ankle goes 5 pixels forward in a moment, and 5 - 300 /
                    // 60 is 0.
                    steps.Add((after.Y, after.X - before.X + ground * Moment));
                }

                // Only now is the lowest point known. Moments less than a pixel above it count as
                // standing.
                float[] standing = [.. steps.Where(step => step.Height < lowest + 1).Select(step => step.Slip)];
                Assert.True(standing.Length > 3, $"{motion}{side} hardly touches the ground");
                // The slips are summed with their signs, so a small tremble cancels out while a
                // steady drift adds up.
                Assert.True(MathF.Abs(standing.Sum()) < 6, $"a foot slides by {standing.Sum():0.0} pixels in {motion}{side}");
            }
        }
    }

    /// <summary>A hat or a tail that is wider than all others so far needs a larger frame.</summary>
    [Theory]
    [MemberData(nameof(People))]
    public void Nothing_is_cut_off(int person)
    {
        var painter = new SmallPainter(TraitsReader.All[person]);
        // Heads end at the chin on purpose, and their hair begins there.
        (SmallPart Part, bool Top, bool Bottom)[] parts =
        [
            (SmallPart.Hair, false, true), (SmallPart.Head, true, false), (SmallPart.Locks, false, true), (SmallPart.BackOfHead, true, false), (SmallPart.BackLocks, false, true),
            (SmallPart.Back, true, true), (SmallPart.Torso, true, true), (SmallPart.BackOfTorso, true, true), (SmallPart.Skirt, true, true), (SmallPart.Arm, true, true), (SmallPart.Leg, true, true),
        ];
        foreach ((SmallPart part, bool top, bool bottom) in parts)
        {
            SKRect frame = part.Frame;
            using var picture = new SKBitmap(new SKImageInfo((int)frame.Width, (int)frame.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
            using var canvas = new SKCanvas(picture);
            canvas.Clear(SKColors.Transparent);
            // Puts the frame's upper left corner on pixel 0, 0.
            canvas.Translate(-frame.Left, -frame.Top);
            part.Draw(painter, canvas);
            for (int y = 0; y < picture.Height; y++) AssertClear(0, y, picture.Width - 1, y);
            // Left and right edges are checked for each part, top and bottom only where the flags
            // ask for it; -1 marks an edge to leave out.
            for (int x = 0; x < picture.Width; x++) AssertClear(x, top ? 0 : -1, x, bottom ? picture.Height - 1 : -1);

            void AssertClear(int x, int y, int otherX, int otherY)
            {
                // The test for a negative y comes first, so GetPixel is not asked for a row
                // outside the picture.
                bool isClear = (y < 0 || picture.GetPixel(x, y).Alpha == 0) && (otherY < 0 || picture.GetPixel(otherX, otherY).Alpha == 0);
                Assert.True(isClear, $"{part.Name} has paint at the edge of its frame, near {x + frame.Left}, {MathF.Max(y, otherY) + frame.Top}");
            }
        }
    }

    /// <summary>
    /// Advances the tracks it is given, so a call with a time above zero changes what the next one
    /// sees.
    /// </summary>
    private static Vector2 AnkleOf(Skeleton skeleton, SkeletonTracks tracks, float after)
    {
        tracks.Advance(after);
        skeleton.Pose(tracks);
        return skeleton.Bones[(int)SmallBone.FootNear].Translation;
    }
}
