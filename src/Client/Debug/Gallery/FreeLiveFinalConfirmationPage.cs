namespace Velmo;

/// <summary>The last check before a live.</summary>
public sealed class FreeLiveFinalConfirmationPage()
    : FinalConfirmationPage(MenuScreenType.FreeLiveFinalConfirmation, MasterPlayLevelScore.LIVE_TYPE_SOLO, MusicDifficulty.expert);
