/*
 * Prepares the opening of a scene: menu, music, first background and the characters of the first
 * layout, then calls onFinished. The background and the characters are started as separate
 * routines before any is waited for, so they load side by side. OverwriteBackgroundName serves
 * once: ShowFirstBackground takes it in place of the scene's own and empties it.
 */
using System.Collections;

namespace Velmo;

/// <content>Who and what is there when the curtain rises.</content>
public sealed partial class ScenarioPlayer
{
    /// <param name="onFinished">Everybody stands where they should.</param>
    public void CreateFirstLayout(Action? onFinished)
    {
        playCoroutine = StartRoutine(Create());

        IEnumerator Create()
        {
            yield return CreateFirstLayoutCoroutine(); // An error in it is logged, and the story goes on.
            onFinished?.Invoke();
        }
    }

    private IEnumerator CreateFirstLayoutCoroutine()
    {
        menu.SetVisible(true, MenuTime);
        if (cachedAutoMode) menu.OnClickAuto();
        // This also forgets the current place name, so ShowBackground loads the first place even
        // if it is the one shown before.
        InitBackground();
        ScenarioCharacterLayout[] layout = CurrentSceneData.FirstLayout;
        foreach (ScenarioModelView other in characterAllResources.Values)
        {
            // Only those who are visible and missing from the new layout are hidden; whoever is in
            // both stays visible until Apper places them.
            if (other.CurrentDisplayStatus != ScenarioModelView.DisplayStatus.Appear || layout.Any(one => one.Character2dId == other.Character2dId)) continue;
            other.SetOpacity(0);
            other.CurrentDisplayStatus = ScenarioModelView.DisplayStatus.Hide;
        }

        if (CurrentSceneData.FirstBgm.Length > 0) PlayBgm(CurrentSceneData.FirstBgm, SoundManager.BGM_CROSSFADE_BASIC_TIME);
        Routine? place = ShowFirstBackground();
        // ToArray starts everybody before the first wait. Without it each would start only after
        // the one before had finished.
        foreach (Routine coming in layout.Select(it => StartRoutine(Apper(it))).ToArray()) yield return coming;
        yield return place; // Nobody speaks in the dark.
    }

    /// <returns>Runs until the curtain rises; none without a place.</returns>
    private Routine? ShowFirstBackground()
    {
        bool isOwn = OverwriteBackgroundName.Length == 0;
        string name = isOwn ? CurrentSceneData.FirstBackground : OverwriteBackgroundName;
        OverwriteBackgroundName = "";
        if (name.Length == 0)
        {
            HasLoadingSign = false;
            return null;
        }

        // Only the scene's own background starts behind a full cover; with an overwritten one the
        // cover stays as it is until the fade.
        if (isOwn) frontCoverFader.Set(FirstCoverColor.WithAlpha(1));
        return StartRoutine(Appear());

        IEnumerator Appear()
        {
            yield return ShowBackground(AssetBundleNames.GetScenarioBackgroundName(name), name);
            HasLoadingSign = false;
            frontCoverFader.Play(FirstCoverColor.WithAlpha(0), 0, CoverTime, null);
        }
    }

    /// <summary>Whoever never comes holds nobody up.</summary>
    private IEnumerator Apper(ScenarioCharacterLayout layout)
    {
        if (!characters.ContainsKey(layout.Character2dId)) yield return WaitCharacterLoaded(layout.Character2dId);
        CheckAndChangeCostume(layout.Character2dId, layout.CostumeType);
        // Looked up after the wait and the costume change, because the wait can end without the
        // character being there.
        if (!characters.TryGetValue(layout.Character2dId, out ScenarioModelView? somebody)) yield break;
        if (layout.MotionName.Length > 0) yield return TakePose(somebody, layout.MotionName);
        ChangeModelFacial(somebody.Model!, layout.FacialName);
        yield return Apper(somebody, GetSidePosition(layout.PositionSide, layout.OffsetX));
    }
}
