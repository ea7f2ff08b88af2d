/*
 * Fills the plate of a seat with the member's colour, number, name and titles. Setup may be called
 * at every change of the party: the plain parts are simply written again, while ShowHonors builds
 * the title images only when the user or one of the title ids differs from what was built last.
 * OnCreated has to run before, since it takes the plate's height that ShowHonors starts from.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Who sits on a seat of a party: their colour, number, name and titles.</summary>
public sealed class MultiLivePlayerCellCommonInfo : Component
{
    private const float SecondRow = 62;

    [Part] private readonly PlayerNameText playerName = null!;
    [Part] private readonly ShapeGraphic panelImage = null!;
    [Part] private readonly ShapeGraphic pip = null!;
    [Part] private readonly Text numberText = null!;
    /// <summary>
    /// This and the parts below are optional: a cell without them leaves out that piece.
    /// </summary>
    [Part] private readonly SceneObject? youMark = null;
    [Part] private readonly RectTransform? plate = null;
    [Part] private readonly SceneObject? mainHonnorRoot = null;
    [Part] private readonly SceneObject? sub1HonnorRoot = null;
    [Part] private readonly SceneObject? sub2HonnorRoot = null;
    private readonly List<UIPartsHonorImage> honors = [];
    private float plateHeight;
    /// <summary>
    /// User and title ids of the last build, compared as a whole to tell whether the images can
    /// stay.
    /// </summary>
    private (string? User, int Main, int Sub1, int Sub2) shownHonors;

    public void Setup(in MultiLivePartyMember member)
    {
        panelImage.Fill = pip.Fill = (Color)ColorUtility.GetMultiLivePlayerColor(member.Index);
        // Seats count from 0, players from 1.
        numberText.Content = $"{member.Index + 1}";
        playerName.Show(string.IsNullOrEmpty(member.UserId) ? "" : member.UserName);
        youMark?.SetActive(member.UserId == $"{UserDataManager.Instance.RegistrationId}");
        ShowHonors(member);
    }

    /// <summary>
    /// Kept from the start because the plate's size changes later. Adding the second row to the
    /// current size would make the plate higher with every build.
    /// </summary>
    protected override void OnCreated() => plateHeight = plate?.Size.Y ?? 0;

    /// <summary>The same ones stay: whatever moves in them goes on. The two small ones have a row of their own, if there are any.</summary>
    private void ShowHonors(in MultiLivePartyMember member)
    {
        var wanted = (member.UserId, member.MainHonorId, At(member.SubHonorIds, 0), At(member.SubHonorIds, 1));
        // Without a place for the main title no titles are shown at all, not even small ones.
        if (mainHonnorRoot is null || wanted == shownHonors) return;
        shownHonors = wanted;
        foreach (UIPartsHonorImage honor in honors) honor.SceneObject.Destroy();
        honors.Clear();
        // After the old images are gone, so a seat that becomes free loses its titles.
        if (string.IsNullOrEmpty(member.UserId)) return;
        // Items 3 and 4 are the ids of the two small titles; one above 0 is enough for the second
        // row of 62.
        if (plate is not null) plate.Size = plate.Size with { Y = plateHeight + (wanted.Item3 > 0 || wanted.Item4 > 0 ? SecondRow : 0) };
        LoadHonor(mainHonnorRoot, HonorSlot.main, member.MainHonorId, member.MainHonorLv);
        LoadHonor(sub1HonnorRoot, HonorSlot.sub1, At(member.SubHonorIds, 0), At(member.SubHonorLvs, 0));
        LoadHonor(sub2HonnorRoot, HonorSlot.sub2, At(member.SubHonorIds, 1), At(member.SubHonorLvs, 1));
    }

    private void LoadHonor(SceneObject? root, HonorSlot slot, int id, int level)
    {
        // A small title that is not set leaves its place empty. The main one goes on and gets the
        // image for no title if its id is unknown.
        if (root is null || (id < 1 && slot != HonorSlot.main)) return;
        honors.Add(MasterDataManager.Instance.GetMasterHonor(id) is { } honor
            ? HonorUtility.CreateHonorImage(honor, level, slot, root, UIPartsHonorImage.Size.M, emitEffect: true)
            : HonorUtility.CreateHonorNothing(root, slot, isText: false, UIPartsHonorImage.Size.M));
    }

    /// <summary>
    /// With no array the comparison with null is false, so a missing list gives 0 just like one
    /// that is too short.
    /// </summary>
    private static int At(int[]? values, int index) => index < values?.Length ? values[index] : 0;
}
