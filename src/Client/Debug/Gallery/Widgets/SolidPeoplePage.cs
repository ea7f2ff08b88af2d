/*
 * Shows one chosen singer in two viewers, one that plays the costume motion and one that plays the
 * result motion. OnFirstFrame fills the selector, opens both viewers and only then calls Choose,
 * which dresses them. When a viewer reports its model, the callback from Open starts the motion.
 */
namespace Velmo;

/// <summary>A singer with three dimensions, in new clothes and glad about a song. Fingers turn them and come nearer.</summary>
public sealed class SolidPeoplePage : SignedInPage
{
    [Part] private readonly ViewerSelector who = null!;
    [Part] private readonly UIParts3DCharacterViewer far = null!;
    [Part] private readonly UIParts3DCharacterViewer near = null!;

    private static Dictionary<int, MasterGameCharacter> Characters => MasterDataManager.Instance.GetMasterGameCharacterMap()!;

    public void Choose(string name)
    {
        // Goes by full name and takes the first that matches; a name that nobody bears throws. The
        // callback in Open reads the selector's caption instead, so name and caption should agree.
        MasterGameCharacter singer = Characters.Values.First(it => it.FullName == name);
        UserCharacterCostume3D costume = CostumeUtility.GetWearingCostumeFromCard(singer, singer.unit!)!;
        foreach (UIParts3DCharacterViewer viewer in (UIParts3DCharacterViewer[])[far, near])
            viewer.SetupCurrentEquipCostume(singer.id, costume.unit, costume.bodyCostume3dId, costume.headCostume3dId);
    }

    protected override void OnFirstFrame()
    {
        who.Fill(Characters.Values.Select(static it => it.FullName));
        who.Choose(Characters[21].FullName);
        Open(far, Model3dMotionType.Costume);
        Open(near, Model3dMotionType.Result);
        Choose(who.Caption);
    }

    private void Open(UIParts3DCharacterViewer viewer, Model3dMotionType motion)
    {
        // Looks the singer up when the model changes and not when the viewer opens, so a later
        // choice gets its own motion.
        viewer.OnChangeModel = studio =>
        {
            MasterGameCharacter singer = Characters.Values.First(it => it.FullName == who.Caption);
            if (viewer == far) studio.Zoom(1);
            studio.PlayMotion(MasterDataManager.Instance.GetMasterGameCharacterUnit(singer.id, singer.UnitType)!, motion, resetSpringBone: true);
        };
        viewer.Initialize();
    }
}
