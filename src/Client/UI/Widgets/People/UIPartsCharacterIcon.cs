/*
 * Picks the sprite and the scale for a character's face. The setup methods write viewMode, which
 * decides whether a change of CharacterId redraws the picture: Refresh derives it from the id in
 * Character mode, keeps the mob picture in Mob mode and leaves a Direct picture alone. Size is
 * independent of all this and only scales the transform.
 */
using System.Globalization;

namespace Velmo.UI;

/// <summary>The face of a character.</summary>
public sealed class UIPartsCharacterIcon : ListViewItem
{
    /// <summary>
    /// Indexed by the number of a Size, so both must keep the same order: M is 2 and scales to
    /// 0.6718.
    /// </summary>
    private static readonly Vector3[] Scales =
    [
        new(0.3f, 0.3f, 1), new(0.5f, 0.5f, 1), new(0.6718f, 0.6718f, 1), Vector3.One, new(0.62f, 0.62f, 1), new(0.54f, 0.54f, 1), new(0.4f, 0.4f, 1),
    ];

    [Part] private readonly CustomImage iconImage = null!;
    private ViewMode viewMode;

    public enum Size
    {
        S = 0,
        SM = 1,
        M = 2,
        L = 3,
        WorldMap = 4,
        AreaExp = 5,
        Shop = 6,
    }

    public enum ViewMode
    {
        Character = 0,

        /// <summary>Somebody without a name.</summary>
        Mob = 1,

        /// <summary>A picture that was chosen by its name.</summary>
        Direct = 2,
    }

    public int CharacterId
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public Size IconSize
    {
        get;
        set
        {
            field = value;
            // A number that Size does not define is stored but leaves the scale as it was, which
            // keeps the index within Scales.
            if (Enum.IsDefined(value)) Transform.LocalScale = Scales[(int)value];
        }
    } = Size.L;

    public void Setup(int characterId, Size size)
    {
        // Must precede CharacterId, whose setter runs Refresh and reads the mode.
        viewMode = ViewMode.Character;
        CharacterId = characterId;
        IconSize = size;
    }

    /// <summary>Guests of all units wear the clothes of the one that they visit.</summary>
    public void Setup(int characterId, Size size, SupportUnitType supportUnitType, UnitType unitType)
    {
        // Zero stands for a unit without such clothes and leads to the ordinary picture below.
        // Character 21 as a full guest of lampwright gets 5, hence "chr_ts_21_5".
        int version = unitType switch
        {
            UnitType.lampwright => 5,
            UnitType.fernhouse => 3,
            UnitType.cableseven => 4,
            UnitType.mastnine => 2,
            UnitType.tockthread => 6,
            _ => 0,
        };
        if (supportUnitType != SupportUnitType.full || version == 0)
        {
            Setup(characterId, size);
            return;
        }

        viewMode = ViewMode.Direct;
        iconImage.SpriteName = string.Create(CultureInfo.InvariantCulture, $"chr_ts_{characterId}_{version}");
        IconSize = size;
    }

    /// <summary>
    /// Leaves viewMode untouched, so the next Refresh decides the picture anew.
    /// </summary>
    public void Empty() => iconImage.SpriteName = "chr_ts_empty";

    public void Mob()
    {
        viewMode = ViewMode.Mob;
        iconImage.SpriteName = "chr_ts_mob";
    }

    public void Mob(Size size)
    {
        Mob();
        IconSize = size;
    }

    /// <summary>Somebody of the town, who never sings.</summary>
    public void Townsperson(int character2dId, Size size)
    {
        viewMode = ViewMode.Direct;
        iconImage.SpriteName = string.Create(CultureInfo.InvariantCulture, $"chr_ts_mob_{character2dId}");
        IconSize = size;
    }

    /// <summary>Under which name a character's pictures are filed.</summary>
    internal static string ResourceName(int characterId) => UserDataManager.GetCharacterResourceName(characterId);

    protected override void OnCreated()
    {
        Refresh();
        // The initializer fills the field without running the setter, so the scale is applied
        // here.
        IconSize = IconSize;
    }

    private void Refresh()
    {
        if (viewMode == ViewMode.Mob) Mob();
        else if (viewMode == ViewMode.Character && CharacterId == 0) Empty();
        else if (viewMode == ViewMode.Character) iconImage.SpriteName = "chr_ts_" + ResourceName(CharacterId);
    }
}
