namespace Velmo;

/// <content>Which way they look, and how they move.</content>
public sealed partial class AreaObjectCharacter
{
    private const string Idle = "n_general_wait_01_f", BackIdle = "n_general_wait_01_b", WalkMotion = "m_normal_walk01_f", BackWalk = "m_normal_walk01_b";
    private const int Body = 0;

    private CharacterDirection direction;

    /// <summary>Seen from above, the left lies further away.</summary>
    private bool LooksAway => direction == CharacterDirection.Up || (ViewType == AreaViewType.quarter_view && direction == CharacterDirection.Left);

    /// <summary>As a step says. None leaves them as they are.</summary>
    private void Look(CharacterDirection wanted)
    {
        if (wanted == CharacterDirection.None) return;
        direction = wanted;
        bool isAside = wanted is CharacterDirection.Left or CharacterDirection.Right;
        if (ViewType == AreaViewType.quarter_view) Model.FlipX = isAside;
        else if (isAside) Model.FlipX = wanted == CharacterDirection.Right;
    }

    private void LookAlong(Vector3 way)
    {
        if (ViewType == AreaViewType.quarter_view)
        {
            if (way.X != 0) direction = way.X > 0 ? CharacterDirection.Right : CharacterDirection.Left;
            else if (way.Z != 0) direction = way.Z > 0 ? CharacterDirection.Up : CharacterDirection.Down;
            Model.FlipX = direction is CharacterDirection.Left or CharacterDirection.Right;
        }
        else
        {
            if (way.X != 0) direction = way.X > 0 ? CharacterDirection.Right : CharacterDirection.Left;
            // From behind everybody is painted the other way round.
            Model.FlipX = (direction == CharacterDirection.Right) != LeadsAway(way);
        }
    }

    /// <summary>Along a street somebody is seen from behind only when they clearly go away from the viewer.</summary>
    private bool LeadsAway(Vector3 way) => ViewType == AreaViewType.side_view ? way.Z > MathF.Abs(way.X) / 4 : way.X < 0 || (way.X == 0 && way.Z > 0);

    /// <param name="motion">Empty is a walk, seen from behind when they go away.</param>
    private void StepOut(string motion, float start) =>
        ChangeMotion(motion.Length > 0 ? motion : LeadsAway(moveTargetPos - moveBasePos) ? BackWalk : WalkMotion, start);

    /// <summary>Nothing blends between front and back.</summary>
    private void ChangeMotion(string motion, float start)
    {
        string before = Model.GetCurrentAnimation(Body)?.Name ?? "";
        if (before == motion) return;
        float blendDuration = IsFromBehind(before) == IsFromBehind(motion) ? FadeTime : 0;
        if (Model.ChangeAnimation(Body, motion, loop: true, null, blendDuration) is { } entry) entry.TrackTime = entry.Animation.Length * start;
    }

    private static bool IsFromBehind(string motion) => motion.EndsWith("_b", StringComparison.Ordinal);
}
