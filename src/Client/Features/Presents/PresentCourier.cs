/*
 * Lets the courier speak a line that fits the number of waiting letters: on coming, on a tap, and
 * when the number changes while he is here.
 */
namespace Velmo;

/// <summary>Kit has carried the letters up, and tells how many there are.</summary>
public sealed class PresentCourier : Shopkeeper
{
    private int letters;

    public void Come() => Come(() => Speak("w-happy-wave01", "face_joy"));

    public void Count(int number)
    {
        bool isNew = letters != number;
        // Stored even while he is away, so that Come speaks of the latest number.
        letters = number;
        if (IsHere && isNew) Speak("w-normal-nod01", "face_joy");
    }

    public void OnClickCourier() => Speak("w-happy-point01", "face_wink");

    private void Speak(string motion, string face) => Speak(motion, face, letters switch
    {
        0 => WordingManager.Get("MSG_COURIER_NOTHING"),
        1 => WordingManager.Get("MSG_COURIER_ONE"),
        _ => WordingManager.Get("MSG_COURIER_MANY").Replace("{0}", $"{letters}"),
    });
}
