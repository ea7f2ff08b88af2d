using System.Collections;

namespace Velmo;

/// <content>Who and what is there when the curtain rises.</content>
public sealed partial class ScenarioPlayer
{
    /// <param name="onFinished">Everybody stands where they should.</param>
    public void CreateFirstLayout(Action? onFinished) => playCoroutine = StartRoutine(CreateFirstLayoutCoroutine(onFinished));

    private IEnumerator CreateFirstLayoutCoroutine(Action? onFinished)
    {
        menu.SetVisible(true, MenuTime);
        if (cachedAutoMode) menu.OnClickAuto();
        InitBackground();
        ScenarioCharacterLayout[] layout = CurrentSceneData.FirstLayout;
        foreach (ScenarioModelView other in Present.Where(it => !layout.Any(one => one.Character2dId == it.Character2dId)).ToArray())
        {
            other.SetOpacity(0);
            other.CurrentDisplayStatus = ScenarioModelView.DisplayStatus.Hide;
        }

        if (CurrentSceneData.FirstBgm.Length > 0) PlayBgm(CurrentSceneData.FirstBgm, SoundManager.BGM_CROSSFADE_BASIC_TIME);
        ShowFirstBackground();
        foreach (Routine coming in layout.Select(it => StartRoutine(Apper(it))).ToArray()) yield return coming;
        onFinished?.Invoke();
    }

    private void ShowFirstBackground()
    {
        string name = OverwriteBackgroundName.Length > 0 ? OverwriteBackgroundName : CurrentSceneData.FirstBackground;
        OverwriteBackgroundName = "";
        if (name.Length == 0) return;
        frontCoverFader.Set(FirstCoverColor.WithAlpha(1));
        StartRoutine(Appear());

        IEnumerator Appear()
        {
            yield return ShowBackground(AssetBundleNames.GetScenarioBackgroundName(name), name);
            frontCoverFader.Play(FirstCoverColor.WithAlpha(0), 0, CoverTime, null);
        }
    }

    /// <summary>Whoever never comes holds nobody up.</summary>
    private IEnumerator Apper(ScenarioCharacterLayout layout)
    {
        yield return WaitCharacterLoaded(layout.Character2dId, LongestWait);
        CheckAndChangeCostume(layout.Character2dId, layout.CostumeType);
        if (!characters.TryGetValue(layout.Character2dId, out ScenarioModelView? somebody))
        {
            LogUtility.LogError("onErrorCharacterLoaded! characterId={0}", layout.Character2dId);
            yield break;
        }

        yield return TakePose(somebody, layout.MotionName);
        ChangeModelFacial(somebody.Model!, layout.FacialName);
        yield return Apper(somebody, GetSidePosition(layout.PositionSide, layout.OffsetX));
    }
}
