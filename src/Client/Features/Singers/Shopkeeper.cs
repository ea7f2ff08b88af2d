namespace Velmo;

/// <summary>Somebody at a counter, who has a word about what lies there.</summary>
public class Shopkeeper : Component
{
    [Part] private readonly UIPartsModel2DCharacterViewer viewer = null!;
    [Part] private readonly TalkWindow talkWindow = null!;

    /// <summary>The number of the character.</summary>
    public int Who { get; set; }

    /// <summary>Nobody is heard before they are seen.</summary>
    protected bool IsHere { get; private set; }

    public void Come(Action onHere)
    {
        IsHere = false;
        talkWindow.Init(TalkWindow.DisplayType.Landscape);
        viewer.Initialize();
        viewer.SetupCharacter(Who, MasterDataManager.Instance.GetMasterGameCharacter(Who)?.UnitType ?? UnitType.none, () =>
        {
            IsHere = true;
            onHere();
        });
    }

    public void Go() => viewer.Destroy();

    public void Speak(string motion, string face, string words)
    {
        viewer.ChangeFacial(face);
        viewer.ChangeMotion(motion);
        talkWindow.SetWordsInfo(Who, "", words, "", TalkWindow.EmotionType.Normal, null, null, viewer.MoveLips, enableAutoClose: false);
        talkWindow.Play();
    }
}
