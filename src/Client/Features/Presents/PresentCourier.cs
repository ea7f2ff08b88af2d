namespace Velmo;

/// <summary>Kit has carried the letters up, and tells how many there are.</summary>
public sealed class PresentCourier : Component
{
    private const int Kit = 11;

    [Part] private readonly UIPartsModel2DCharacterViewer viewer = null!;
    [Part] private readonly TalkWindow talkWindow = null!;
    private int letters;
    private bool isHere;

    public void Come()
    {
        isHere = false;
        talkWindow.Init(TalkWindow.DisplayType.Landscape);
        viewer.Initialize();
        viewer.SetupCharacter(Kit, UnitType.cableseven, () =>
        {
            isHere = true;
            Speak("w-happy-wave01", "face_joy");
        });
    }

    public void Count(int number)
    {
        bool isNew = letters != number;
        letters = number;
        if (isHere && isNew) Speak("w-normal-nod01", "face_joy");
    }

    public void Go() => viewer.Destroy();

    public void OnClickCourier() => Speak("w-happy-point01", "face_wink");

    private void Speak(string motion, string face)
    {
        viewer.ChangeFacial(face);
        viewer.ChangeMotion(motion);
        string words = letters switch
        {
            0 => WordingManager.Get("MSG_COURIER_NOTHING"),
            1 => WordingManager.Get("MSG_COURIER_ONE"),
            _ => WordingManager.Get("MSG_COURIER_MANY").Replace("{0}", $"{letters}"),
        };
        talkWindow.SetWordsInfo(Kit, "", words, "", TalkWindow.EmotionType.Normal, null, null, viewer.MoveLips, enableAutoClose: false);
        talkWindow.Play();
    }
}
