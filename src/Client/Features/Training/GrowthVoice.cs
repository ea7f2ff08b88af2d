namespace Velmo;

/// <summary>What the singer of a card says when it has learnt something. The newest word ends the one before.</summary>
public sealed class GrowthVoice
{
    private const int LineCount = 3;

    private string bundleName = "";

    /// <param name="kind">A prefix of <see cref="CharacterUtility"/>.</param>
    public void Say(CardViewDataBase card, string kind)
    {
        if (card is not { MasterCard: { } master, MasterCharacter: { } character }) return;
        if (bundleName.Length > 0) SoundManager.Instance.StopVoiceAll();
        Release();
        bundleName = CharacterUtility.LoadSystemVoice(character, master);
        int line = RandomNumbers.General.Range(1, LineCount + 1);
        Safely.Run(() => CharacterUtility.PlaySystemVoice(character, master.supportUnit ?? UnitNames.None, kind, line, Release));
    }

    private void Release()
    {
        if (bundleName.Length > 0) SoundManager.Instance.UnloadSoundBundle(bundleName);
        bundleName = "";
    }
}
