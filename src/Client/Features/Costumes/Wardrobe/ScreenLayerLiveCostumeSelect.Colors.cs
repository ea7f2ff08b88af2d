namespace Velmo;

/// <summary>The second step: a colour, which is then worn.</summary>
public sealed partial class ScreenLayerLiveCostumeSelect
{
    private const float StepTime = 0.2f, StepWay = 1400;

    [Part] private readonly RectTransform costumeRoot = null!;
    [Part] private readonly RectTransform colorRoot = null!;
    [Part] private readonly ListView colorListView = null!;
    [Part] private readonly CustomButton nextButton = null!;
    [Part] private readonly CustomButton decideButton = null!;
    private StepType screenStepType;

    private enum StepType
    {
        CostumeSelect = 0,
        ColorSelect = 1,
    }

    public void OnClickNextButton()
    {
        if (currentPage.Selected is null) return;
        if (screenStepType == StepType.ColorSelect)
        {
            Wear();
            return;
        }

        currentPage.Color = currentPage.Selected.GetColors(currentPage.Selected.SelectedColorIndex);
        colorListView.Fill(currentPage.Selected.Colors, static (ChangeLiveCostumeColorCell cell, ChangeLiveCostumeColorCell.ViewData color) => cell.Setup(color));
        ShowStep(StepType.ColorSelect);
    }

    private void ShowStep(StepType next)
    {
        bool showsColors = next == StepType.ColorSelect;
        // One way back is the step's own; it goes with the step.
        Manager.OnBackUIScreenOverride = showsColors ? _ => LeaveColors() : null;
        if (next != screenStepType)
        {
            Slide(costumeRoot, showsColors ? -StepWay : 0);
            Slide(colorRoot, showsColors ? 0 : StepWay);
        }

        screenStepType = next;
        nextButton.SceneObject.SetActive(!showsColors);
        decideButton.SceneObject.SetActive(showsColors);
        decideButton.Enabled = currentPage.Color is { IsLocked: false };
        nextButton.Enabled = currentPage.Selected is not null;

        static void Slide(RectTransform content, float x) => content.MoveAnchoredTo(content.AnchoredPosition with { X = x }, StepTime).With(Ease.OutCirc);
    }

    /// <summary>The colour that was only tried on is dropped.</summary>
    private void LeaveColors()
    {
        ShowStep(StepType.CostumeSelect);
        Refresh();
        characterViewer.ChangeConstumeParts(selectUnitType, head.Selected?.SelectCostume, body.Selected?.SelectCostume);
    }

    private void OnClickColorItem(ChangeLiveCostumeColorCell chosen)
    {
        if (chosen.Data.IsLocked) return;
        currentPage.Selected!.SelectColors(chosen.CurrentIndex);
        colorListView.OnExcuteAllCell((cell, _) => ((ChangeLiveCostumeColorCell)cell).IsSelected = cell == chosen);
        currentPage.Color = chosen.Data;
        characterViewer.ChangeConstumeParts(selectUnitType, chosen.Data.MasterData);
        ShowName();
        ShowStep(StepType.ColorSelect);
    }

    /// <summary>A page tells the server of its own part alone. The other one goes along as it is worn.</summary>
    private void Wear()
    {
        (int headId, int bodyId) = (head.Color?.MasterData.id ?? head.WornId, body.Color?.MasterData.id ?? body.WornId);
        if ((headId, bodyId) == (head.WornId, body.WornId))
        {
            LeaveColors();
            return;
        }

        var request = new UserCharacterCostume3DRequest { headCostume3dId = headId, bodyCostume3dId = bodyId };
        APIExecutor.Instance.Execute(new PutUserCharacterCostume3DAPI(masterCharacter!.id, Unit, request), call =>
        {
            Manager.GetLayerComponent<ScreenLayerInsertNoti>(MenuScreenType.InsertNoti)?.Execute();
            LeaveColors();
            if (call.CurrentState == APIState.SuccessComplete)
                Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_TITLE_COSTUME_CHANGE_TITLE", "MSG_COSTUME_CHANGE_COMPLETE", "WORD_OK", null, DialogSize.Small);
        });
    }
}
