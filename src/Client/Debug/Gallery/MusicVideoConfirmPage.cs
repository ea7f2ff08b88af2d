namespace Velmo;

/// <summary>The last check before a music video.</summary>
public sealed class MusicVideoConfirmPage() : FinalConfirmationPage(MenuScreenType.MusicVideoConfirm, MasterPlayLevelScore.LIVE_TYPE_SOLO, MusicDifficulty.easy);
