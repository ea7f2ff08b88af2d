namespace Velmo;

/// <summary>A character is open for challenge lives, or there is room for one more card beside them.</summary>
public sealed class ChallengeLiveUnlockDialog : NoticeDialog
{
    [Part] private readonly UIPartsCharacterIcon characterIcon = null!;

    public override void Setup(Notice notice)
    {
        (int characterId, bool unlockSupportMember) = ((int, bool))notice.Content;
        Setup(characterId, unlockSupportMember);
    }

    public void Setup(int characterId, bool unlockSupportMember)
    {
        characterIcon.Setup(characterId, UIPartsCharacterIcon.Size.L);
        string news = unlockSupportMember ? "CHALLENGE_LIVE_SUPPORT_MEMBER_UNLOCK" : "CHALLENGE_LIVE_UNLOCK";
        TitleKey = $"WORD_{news}";
        MessageBodyText!.SetWordingText($"MSG_{news}", MasterDataManager.Instance.GetMasterGameCharacter(characterId)?.FullName ?? "");
    }
}
