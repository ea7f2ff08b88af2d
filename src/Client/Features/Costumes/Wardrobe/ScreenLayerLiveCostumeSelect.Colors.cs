namespace Velmo;

/// <summary>The second step: a colour, which is then worn.</summary>
public sealed partial class ScreenLayerLiveCostumeSelect
{
    protected override bool HasDesign => currentPage.Selected is not null;

    protected override bool CanDecide => currentPage.Color is { IsLocked: false };

    protected override void ShowColors()
    {
        CostumeSelectCell.ViewData design = currentPage.Selected!;
        design.SelectColors(design.Colors.FindIndex(it => it.MasterData.id == currentPage.TriedOnId)); // As it stands before the mirror.
        currentPage.Color = design.GetColors(design.SelectedColorIndex);
        colorListView.Fill(design.Colors, static (ChangeLiveCostumeColorCell cell, ChangeLiveCostumeColorCell.ViewData color) => cell.Setup(color));
    }

    /// <summary>The colour that was only tried on is dropped.</summary>
    protected override void LeaveColors()
    {
        ShowStep(StepType.CostumeSelect);
        Refresh();
        characterViewer.ChangeConstumeParts(SelectUnitType, head.Selected?.SelectCostume, body.Selected?.SelectCostume);
    }

    /// <summary>Whatever stands before the mirror is worn, also what was chosen on the other page.</summary>
    protected override void Decide()
    {
        (int headId, int bodyId) = (head.TriedOnId, body.TriedOnId);
        if ((headId, bodyId) == (head.WornId, body.WornId))
        {
            LeaveColors();
            return;
        }

        var request = new UserCharacterCostume3DRequest { headCostume3dId = headId, bodyCostume3dId = bodyId };
        APIExecutor.Instance.Execute(new PutUserCharacterCostume3DAPI(MasterCharacter.id, Unit, request), call =>
        {
            // The choice stays, so that the next press can try again.
            if (call.CurrentState != APIState.SuccessComplete) return;
            ScreenLayerInsertNoti.Tell();
            LeaveColors();
            Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_TITLE_COSTUME_CHANGE_TITLE", "MSG_COSTUME_CHANGE_COMPLETE", "WORD_OK", null, DialogSize.Small);
        });
    }

    private void OnClickColorItem(ChangeLiveCostumeColorCell chosen)
    {
        if (chosen.Data.IsLocked || chosen.Data == currentPage.Color) return;
        currentPage.Selected!.SelectColors(chosen.CurrentIndex);
        colorListView.OnExcuteAllCell((cell, _) => ((ChangeLiveCostumeColorCell)cell).IsSelected = cell == chosen);
        currentPage.Color = chosen.Data;
        characterViewer.ChangeConstumeParts(SelectUnitType, chosen.Data.MasterData);
        ShowName();
        ShowWhatCanBeDone();
    }
}
