/*
 * Carries out the layout and motion steps of an episode: it puts figures on their sides, lets them
 * come and go, changes costume, pose and face, and shakes them. Place handles a layout step: it
 * waits for the delay and the figure's model, then leaves the movement to Act. ChangeMotion
 * handles a motion step and does not wait for a missing model. Both find the figure in characters
 * by its id, and CurrentDisplayStatus decides whether somebody fades in or merely moves. Costume
 * changes replace the entry in characters, so they must come before the lookup.
 */
using System.Collections;

namespace Velmo;

/// <content>Who stands where, comes, goes, moves and shakes.</content>
public sealed partial class ScenarioPlayer
{
    private const float SideDistance = 350, FigureSize = 819.2f;
    private const float ApperTime = 0.2f, FadeTime = 0.1f, HideDelay = 0.15f;
    private const float LongestWait = 8, LongestWaitForMotion = 3;

    /// <summary>Where somebody stands now, in the words of the episode. A window of another shape moves some of these places.</summary>
    private static Vector2 GetSidePosition(ScenarioCharacterLayout.Side side, float offsetX)
    {
        Vector2 size = ScreenManager.Instance.ContentSize;
        // In a window 1920 wide, LeftOver gives -(960 + 819.2) = -1779.2, a whole figure beyond
        // the edge. Side.None ends in the last case and gives 0 like a middle place, so the result
        // does not tell whether a side was named.
        float x = side switch
        {
            ScenarioCharacterLayout.Side.Left or ScenarioCharacterLayout.Side.LeftInside => -SideDistance,
            ScenarioCharacterLayout.Side.LeftUnder or ScenarioCharacterLayout.Side.LeftInsideUnder => -SideDistance,
            ScenarioCharacterLayout.Side.Right or ScenarioCharacterLayout.Side.RightInside => SideDistance,
            ScenarioCharacterLayout.Side.RightUnder or ScenarioCharacterLayout.Side.RightInsideUnder => SideDistance,
            ScenarioCharacterLayout.Side.LeftOver => -(size.X / 2 + FigureSize),
            ScenarioCharacterLayout.Side.RightOver => size.X / 2 + FigureSize,
            _ => 0,
        };
        // Relies on the order of the enum: the sides from LeftUnder to RightInsideUnder must stay
        // together, with no others between them. In a window 1080 high they give y = -(540 +
        // 819.2) = -1359.2.
        bool isUnder = side is >= ScenarioCharacterLayout.Side.LeftUnder and <= ScenarioCharacterLayout.Side.RightInsideUnder;
        return new Vector2(x + offsetX, isUnder ? -(size.Y / 2 + FigureSize) : 0);
    }

    private IEnumerator Place(ScenarioSnippet snippet, ScenarioSnippetCharacterLayout layout)
    {
        yield return WaitDelaySnippet(snippet, enableTapSkip: false);
        int id = layout.Character2dId;
        // Goes first, so that the motion, the face and the movement below reach the model that is
        // now worn.
        CheckAndChangeCostume(id, layout.CostumeType);
        if (layout.MotionName.Length > 0 || layout.FacialName.Length > 0)
        {
            // A pose waits up to 3 seconds for the model, and the wait below adds up to 8, so a
            // step for somebody who never comes can take 11 seconds. Once HasEverybody is true
            // neither wait begins, as nobody else will come.
            for (float time = 0; time < LongestWaitForMotion && !HasEverybody && !characters.ContainsKey(id); time += Time.DeltaTime) yield return null;
            if (characters.TryGetValue(id, out ScenarioModelView? known))
            {
                if (layout.MotionName.Length > 0) yield return TakePose(known, layout.MotionName);
                if (layout.FacialName.Length > 0) ChangeModelFacial(known.Model!, layout.FacialName);
            }
        }

        if (!characters.ContainsKey(id)) yield return WaitCharacterLoaded(id);
        // Looked up again because the wait may have ended without the model; then the step ends
        // without any movement.
        if (characters.TryGetValue(id, out ScenarioModelView? somebody)) yield return Act(somebody, layout);
    }

    private IEnumerator Act(ScenarioModelView somebody, ScenarioSnippetCharacterLayout layout)
    {
        Vector2 from = GetSidePosition(layout.SideFrom, layout.SideFromOffsetX), to = GetSidePosition(layout.SideTo, layout.SideToOffsetX);
        // A starting side that is None means the figure starts from where it stands, so its
        // position must not be set from the computed one.
        bool isPlaced = layout.SideFrom != ScenarioCharacterLayout.Side.None;
        switch (layout.Type)
        {
            // Without a side nothing matches, and the step has only changed costume, pose or face.
            case ScenarioSnippetCharacterLayout.ActionType.None when isPlaced:
                if (somebody.CurrentDisplayStatus == ScenarioModelView.DisplayStatus.Appear) somebody.SetPositionX(from.X);
                else yield return Apper(somebody, from);
                break;
            case ScenarioSnippetCharacterLayout.ActionType.Move:
                if (isPlaced) somebody.SetPositionX(from.X);
                somebody.SetDrawOrder(ScenarioModelView.DrawOrder.Front);
                yield return MoveTo(somebody, to, layout.MoveSpeed);
                break;
            case ScenarioSnippetCharacterLayout.ActionType.Apper:
                Routine coming = StartRoutine(Apper(somebody, from));
                StartRoutine(MoveTo(somebody, to, layout.MoveSpeed));
                // Only the appearing is waited for. With a MoveSpeed of 1 the fade is over after
                // 0.1 seconds, and the step can end while the figure still slides.
                yield return coming;
                break;
            case ScenarioSnippetCharacterLayout.ActionType.Hide:
                if (isPlaced) somebody.SetPositionX(from.X);
                bool stays = layout.SideFrom == layout.SideTo;
                if (!stays) somebody.SetDrawOrder(ScenarioModelView.DrawOrder.Front);
                // Who leaves for no place fades where they stand.
                if (layout.SideTo != ScenarioCharacterLayout.Side.None) StartRoutine(MoveTo(somebody, to, layout.MoveSpeed));
                // The fade is timed to end with the move: for a MoveSpeed of 0.5 it begins after
                // 0.4 and takes 0.1. Who stays in place is gone after 0.15 + 0.1 seconds. A
                // MoveSpeed below FadeTime makes the delay negative, which WaitTime treats as
                // none.
                yield return HideCharacter(somebody, stays ? HideDelay : layout.MoveSpeed - FadeTime);
                break;
            case ScenarioSnippetCharacterLayout.ActionType.ShakeX or ScenarioSnippetCharacterLayout.ActionType.ShakeY:
                yield return Shake(somebody, layout.MoveSpeedType);
                break;
        }
    }

    /// <summary>A change that is still to come when a line ends is dropped.</summary>
    private IEnumerator ChangeMotion(ScenarioSnippet snippet, ScenarioSnippetCharacterLayout layout)
    {
        // A count shows that a line has ended even if another has begun since, which a look at
        // talkingSnippet would miss.
        int lines = finishedLines;
        float delay = Math.Min(snippet.Delay, LongestPause);
        for (float time = 0; time < delay && !IsFast; time += Time.DeltaTime)
        {
            yield return null;
            if (finishedLines != lines) yield break;
        }

        if (!characters.TryGetValue(layout.Character2dId, out ScenarioModelView? somebody)) yield break;
        if (layout.MotionName.Length > 0) somebody.Model!.ChangeMotion(layout.MotionName);
        // Unlike in Place, an empty name is passed on here and takes the present face off.
        ChangeModelFacial(somebody.Model!, layout.FacialName);
        // Singing and shaking run on their own, so this step ends without waiting for them.
        if (layout.MotionName.Contains("-sing", StringComparison.Ordinal)) StartRoutine(SingAlong(somebody));
        if (layout.Type is ScenarioSnippetCharacterLayout.ActionType.ShakeX or ScenarioSnippetCharacterLayout.ActionType.ShakeY)
            StartRoutine(Shake(somebody, layout.MoveSpeedType));
    }

    /// <summary>Whoever is not seen yet stands as they should before they are.</summary>
    private static IEnumerator TakePose(ScenarioModelView somebody, string motionName)
    {
        if (somebody.CurrentDisplayStatus == ScenarioModelView.DisplayStatus.Appear)
        {
            somebody.Model!.ChangeMotion(motionName);
            yield break;
        }

        // The model is drawn for one frame with the forced motion while its status is not yet
        // Appear, so that the fade does not begin in the old pose.
        somebody.Model!.IsRender = true;
        somebody.Model.ChangeMotionForce(motionName, 0);
        yield return null;
        // Another step may have shown them meanwhile.
        if (somebody.CurrentDisplayStatus != ScenarioModelView.DisplayStatus.Appear) somebody.Model.IsRender = false;
    }

    /// <summary>
    /// Who is already there slides to the place in 0.2 seconds. Anybody else is put there at once
    /// and fades in over 0.1.
    /// </summary>
    private IEnumerator Apper(ScenarioModelView somebody, Vector2 place)
    {
        if (somebody.CurrentDisplayStatus == ScenarioModelView.DisplayStatus.Appear)
        {
            yield return MoveTo(somebody, place, ApperTime);
            yield break;
        }

        somebody.SetPositionX(place.X);
        somebody.SetPositionY(place.Y);
        somebody.SetOpacity(0);
        somebody.SetAmbientColor(currentAmbientColorType);
        // Set before the fade, so lines for everybody already count this figure in while it is
        // still faint.
        somebody.CurrentDisplayStatus = ScenarioModelView.DisplayStatus.Appear;
        somebody.VisibleScenarioEffect(true);
        AttachModelEffect(environmentModelEffectType);
        somebody.FadeOpacity(1, FadeTime);
        yield return WaitTime(FadeTime);
    }

    /// <summary>
    /// Not an iterator: the movement begins with the call, and only the wait is left to the
    /// routine. The duration is therefore halved or not by the mode at that moment, and a later
    /// change of mode does not alter it.
    /// </summary>
    private IEnumerator MoveTo(ScenarioModelView somebody, Vector2 place, float duration)
    {
        if (IsFast) duration /= 2;
        somebody.MoveToSideHorizontal(place.X, duration);
        if (somebody.CurrentPosition.Y != place.Y) somebody.MoveToSideVertical(place.Y, duration);
        return WaitTime(duration);
    }

    private static IEnumerator HideCharacter(ScenarioModelView somebody, float delay)
    {
        if (somebody.CurrentDisplayStatus != ScenarioModelView.DisplayStatus.Appear) yield break;
        yield return WaitTime(delay);
        somebody.FadeOpacity(0, FadeTime);
        yield return WaitTime(FadeTime);
        // Set only after the fade, so the figure counts as present until it can no longer be seen.
        somebody.CurrentDisplayStatus = ScenarioModelView.DisplayStatus.Hide;
        somebody.VisibleScenarioEffect(false);
    }

    private static IEnumerator Shake(ScenarioModelView somebody, ScenarioSnippetCharacterLayout.LayoutMoveSpeedType speed)
    {
        (float duration, float strength) = speed switch
        {
            ScenarioSnippetCharacterLayout.LayoutMoveSpeedType.Normal => (0.5f, 2f),
            ScenarioSnippetCharacterLayout.LayoutMoveSpeedType.Fast => (0.75f, 3f),
            _ => (0.25f, 1f),
        };
        // Moves ShakePosition and not the figure's own place, so a shake and a move do not write
        // over each other.
        Motion shaking = ShakeMotions.Shake(offset => somebody.ShakePosition = new Vector3(offset, 0), strength, duration).On(somebody);
        while (!shaking.IsOver) yield return null;
    }

    /// <summary>The other model of the same person waits until somebody lets it appear.</summary>
    private void CheckAndChangeCostume(int characterId, string costumeType)
    {
        // No costume named, nobody under this id, or the same costume already worn: nothing to
        // change.
        if (costumeType.Length == 0 || !characters.TryGetValue(characterId, out ScenarioModelView? worn) || worn.CostumeType == costumeType) return;
        if (!characterAllResources.TryGetValue(costumeType, out ScenarioModelView? other)) return;
        worn.SetOpacity(0);
        worn.CurrentDisplayStatus = ScenarioModelView.DisplayStatus.Hide;
        worn.VisibleScenarioEffect(false);
        // From here the id leads to the other model. A view fetched earlier still points to the
        // one taken off.
        characters[characterId] = other;
    }

    /// <summary>For a routine. Whoever does not come in time is missing from then on.</summary>
    private IEnumerator WaitCharacterLoaded(int characterId)
    {
        // Ends in three ways: the model is there, no more will come, or the time is up. Callers
        // have to look in characters again.
        for (float time = 0; !HasEverybody && !characters.ContainsKey(characterId); time += Time.DeltaTime)
        {
            if (time >= LongestWait)
            {
                LogUtility.LogError("onErrorCharacterLoaded! characterId={0}", characterId);
                yield break;
            }

            yield return null;
        }
    }
}
