using Velmo.Multiplay;

namespace Velmo;

/// <summary>A member while songs are chosen. Their face turns as soon as they have one.</summary>
public sealed class MultiLiveMusicSelectPlayerCell : Component
{
    [Part] private readonly MultiLiveFace face = null!;
    [Part] private readonly PlayerNameText nameText = null!;
    [Part] private readonly SceneObject selected = null!;
    [Part] private readonly SceneObject selecting = null!;
    private bool hasChosen = true;

    /// <param name="musicId">-1 as long as there is no choice.</param>
    public void Setup(in MultiLivePartyMember member, int musicId)
    {
        bool isTaken = !string.IsNullOrEmpty(member.UserId), hadChosen = hasChosen;
        hasChosen = musicId != -1;
        SceneObject.SetActive(isTaken);
        if (!isTaken) return;
        face.Setup(member);
        nameText.Show(member.UserName);
        selected.SetActive(hasChosen);
        selecting.SetActive(!hasChosen);
        if (!hasChosen || hadChosen) return;
        face.Turn();
        SoundManager.Instance.PlaySEOneShot("SE_MUSIC_SHUFFLE_SELECT");
    }
}
