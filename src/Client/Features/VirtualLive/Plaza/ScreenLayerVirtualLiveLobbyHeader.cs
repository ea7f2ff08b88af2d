using System.Globalization;

namespace Velmo;

/// <summary>What concert this is, which private room, and the way out.</summary>
public sealed partial class ScreenLayerVirtualLiveLobbyHeader : ScreenLayer
{
    [Part] private readonly RunningText liveTitle = null!;
    [Part] private readonly CustomText jewelText = null!;

    /// <summary>The player wants to go back to the menus.</summary>
    public Action? OnLeave { get; set; }

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>A long name begins to run when its width is known.</summary>
    public async void ShowTitle(string name)
    {
        liveTitle.Show(name);
        await Frames.Next();
        await Frames.Next();
        if (this.IsAlive()) liveTitle.Run();
    }

    /// <summary>It closes what is open first.</summary>
    public void OnClickBack()
    {
        if (Manager.GetCurrentUIScreenType() != MenuScreenType.VirtualLiveLobby) Manager.BackUIScreen();
        else if (!Manager.HasDialog() && !PutAwayWhatIsOpen())
            Manager.Show2ButtonDialog<Common2ButtonDialog>("WORD_LEFT_ROOM", "MSG_LEFT_ROOM", "WORD_LEFT_ROOM", "WORD_CANCEL", () => OnLeave?.Invoke());
    }

    private static bool PutAwayWhatIsOpen() =>
        Manager.GetLayerComponent<ScreenLayerVirtualLiveLobby>(MenuScreenType.VirtualLiveLobby)?.PutDrawersAway() is true
        || Manager.GetLayerComponent<ScreenLayerVirtualLiveLobbyHUD>(MenuScreenType.VirtualLiveLobbyHUD)?.PutPlayerInfoAway() is true;

    /// <summary>How loud everything is.</summary>
    public void OnClickSettings() => Manager.Show1ButtonDialog<OptionDialog>()?.Setup(OptionDialog.Page.Volume);

    protected override void OnInitComponent()
    {
        ShowPurse(UserDataManager.Instance.information);
        UserDataManager.Instance.OnUpdateUserInformation += ShowPurse;
    }

    /// <summary>A scene may end without an exit of its screens.</summary>
    protected override void OnDestroyed()
    {
        if (UserDataManager.ExistsInstance) UserDataManager.Instance.OnUpdateUserInformation -= ShowPurse;
    }

    private void ShowPurse(UserInformation? information) =>
        jewelText.Content = string.Create(CultureInfo.InvariantCulture, $"{information?.userGamedata?.chargedCurrency?.Total ?? 0:N0}");
}
