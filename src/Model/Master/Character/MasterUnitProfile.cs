/*
 * Holds a unit's texts, with the unit itself stored as a word that is parsed into an enum on each
 * read.
 */
using Kt;

namespace Velmo;

/// <summary>A unit's name and introduction.</summary>
[MessagePackObject(true)]
public sealed class MasterUnitProfile
{
    /// <summary>
    /// These repeat the UnitNames constants rather than spell the words again, so both stay equal
    /// when one changes.
    /// </summary>
    public const string UNIT_VOKARI = UnitNames.Vokari;
    public const string UNIT_LAMPWRIGHT = UnitNames.Lampwright;
    public const string UNIT_FERNHOUSE = UnitNames.Fernhouse;
    public const string UNIT_CABLESEVEN = UnitNames.Cableseven;
    public const string UNIT_MASTNINE = UnitNames.Mastnine;
    public const string UNIT_TOCKTHREAD = UnitNames.Tockthread;
    public const string UNIT_NONE = UnitNames.None;

    public string? unit;
    public string? unitName;
    public int seq;
    public string? profileSentence;

    [IgnoreMember]
    public UnitType UnitType => TextUtility.StringToEnum<UnitType>(unit);
}
