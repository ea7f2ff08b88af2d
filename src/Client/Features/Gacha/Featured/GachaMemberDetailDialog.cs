namespace Velmo;

/// <summary>The cards that a draw features, each at its best, and the clothes that come with them.</summary>
public sealed class GachaMemberDetailDialog : Common1ButtonDialog
{
    [Part] private readonly CustomIndexToggleGroup tabGroup = null!;
    [Part] private readonly GachaMemberDetailContent gachaMemberDetailContent = null!;
    [Part] private readonly GachaBounsDetailContent gachaBounsDetailContent = null!;

    /// <summary>It opens when its pictures are there.</summary>
    public override void Open()
    {
    }

    public async Task Setup(MasterGacha gacha)
    {
        ScreenManager.Instance.DisableTapScreen(this);
        try
        {
            var pages = new GachaDialogPages(gacha, gachaMemberDetailContent, gachaBounsDetailContent);
            await pages.Turn(0);
            if (!this.IsAlive()) return;
            base.Open();
            pages.Follow(tabGroup);
        }
        finally
        {
            ScreenManager.Instance.ReleaseTapScreen(this);
        }
    }

    public override void OnClickOK()
    {
        gachaMemberDetailContent.Unload();
        base.OnClickOK();
    }
}
