/*
 * Holds a character's row as it is read, with unit, support unit and figure kept as text. The enum
 * properties parse that text on each read, while the full name is kept between reads and checked
 * against its two parts. No call order is needed, since each property works from the current
 * fields.
 */
using Kt;

namespace Velmo;

/// <summary>A character of the game.</summary>
[MessagePackObject(true)]
public sealed class MasterGameCharacter
{
    public const string GENDER_TYPE_MALE = "male";
    public const string GENDER_TYPE_FEMALE = "female";
    public const string GENDER_TYPE_SECRET = "secret";
    public const string FIGURE_TYPE_BOYS = "boys";
    public const string FIGURE_TYPE_MENS = "mens";
    public const string FIGURE_TYPE_GIRLS = "girls";
    public const string FIGURE_TYPE_LADIES = "ladies";

    public const string CHARACTER_UNIT_VOKARI = UnitNames.Vokari;
    public const string CHARACTER_UNIT_LAMPWRIGHT = UnitNames.Lampwright;
    public const string CHARACTER_UNIT_FERNHOUSE = UnitNames.Fernhouse;
    public const string CHARACTER_UNIT_CABLESEVEN = UnitNames.Cableseven;
    public const string CHARACTER_UNIT_MASTNINE = UnitNames.Mastnine;
    public const string CHARACTER_UNIT_TOCKTHREAD = UnitNames.Tockthread;
    public const string CHARACTER_UNIT_NONE = UnitNames.None;

    public int id;

    /// <summary>Number of the character's face models.</summary>
    public int resourceId;

    public string? firstName;
    public string? givenName;
    public string? ruby;
    public string? gender;

    /// <summary>Centimetres.</summary>
    public float height;

    public float live2dHeightAdjustment;
    public string? figure;
    public string? breastSize;
    public string? unit;
    public string? supportUnitType;

    /// <summary>
    /// Last joined name; it starts empty, which is already right when both parts are null or empty.
    /// </summary>
    private string fullName = "";

    /// <summary>Both names without a space. Lists show it in every row, so it is joined again only when a part has changed.</summary>
    [IgnoreMember]
    public string FullName
    {
        get
        {
            string first = firstName ?? "";
            string given = givenName ?? "";
            // The length check rules out overlapping parts: "aba" starts with "ab" and ends with
            // "ba", but has 3 characters instead of 4. When all three tests hold, the kept text
            // equals the joined one.
            bool known = fullName.Length == first.Length + given.Length
                && fullName.StartsWith(first, StringComparison.Ordinal)
                && fullName.EndsWith(given, StringComparison.Ordinal);
            return known ? fullName : fullName = first + given;
        }
    }

    [IgnoreMember]
    public UnitType UnitType => TextUtility.StringToEnum<UnitType>(unit);

    [IgnoreMember]
    public SupportUnitType SupportUnitType => TextUtility.StringToEnum<SupportUnitType>(supportUnitType);

    /// <summary>
    /// A null or unknown figure counts as not a man, and the match is case-sensitive.
    /// </summary>
    [IgnoreMember]
    public bool IsFigureMan => figure is FIGURE_TYPE_BOYS or FIGURE_TYPE_MENS;
}
