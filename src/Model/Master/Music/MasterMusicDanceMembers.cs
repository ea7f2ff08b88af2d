/*
 * Lists up to five dancers for a song in numbered fields. BundleMusics gathers the rows by
 * musicId, so a song can have several, told apart by defaultMusicType.
 */
using Kt;

namespace Velmo;

/// <summary>Who dances to a song when the player leaves its own dancers in place.</summary>
[MessagePackObject(true)]
public sealed class MasterMusicDanceMembers
{
    /// <summary>
    /// These alias UnitNames, so a unit's text is changed there and not here.
    /// </summary>
    public const string MUSIC_DANCEMEMBER_UNIT_VOKARI = UnitNames.Vokari;
    public const string MUSIC_DANCEMEMBER_UNIT_LAMPWRIGHT = UnitNames.Lampwright;
    public const string MUSIC_DANCEMEMBER_UNIT_FERNHOUSE = UnitNames.Fernhouse;
    public const string MUSIC_DANCEMEMBER_UNIT_CABLESEVEN = UnitNames.Cableseven;
    public const string MUSIC_DANCEMEMBER_UNIT_MASTNINE = UnitNames.Mastnine;
    public const string MUSIC_DANCEMEMBER_UNIT_TOCKTHREAD = UnitNames.Tockthread;
    public const string MUSIC_DANCEMEMBER_UNIT_NONE = UnitNames.None;

    public int id;
    public int musicId;
    public string? defaultMusicType;
    /// <summary>
    /// Characters and units pair by number: characterId3 belongs with unit3.
    /// </summary>
    public int characterId1;
    public int characterId2;
    public int characterId3;
    public int characterId4;
    public int characterId5;
    public string? unit1;
    public string? unit2;
    public string? unit3;
    public string? unit4;
    public string? unit5;

    /// <summary>
    /// Parsed from the text at each read and not serialized.
    /// </summary>
    [IgnoreMember]
    public DefaultMusicType DefaultMusicType => TextUtility.StringToEnum<DefaultMusicType>(defaultMusicType);
}
