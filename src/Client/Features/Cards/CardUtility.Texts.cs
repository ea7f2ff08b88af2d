/*
 * Fills the placeholders in skill texts, for one level or for two levels compared. Both public
 * overloads go through Expand, which checks the skill and its text, lets ValuesOf find the value
 * at each level, and has the write callback turn those values into text. A failed lookup does not
 * throw: an unusable skill gives back the whole description as it came, and a placeholder without
 * a value stays in the text.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Velmo;

/// <summary>Texts of skills hold places for values: <c>{{12;d}}</c> is the duration of effect 12, <c>{{12;v}}</c> its value.</summary>
public static partial class CardUtility
{
    /// <param name="valueFormat">How a value is written, as in "+{0}"; empty for the plain number.</param>
    public static string GetDisplaySkillDescription(MasterSkill? skill, string? description, int skillLv, string valueFormat = "") => Expand(
        skill, description, [skillLv],
        values => valueFormat.Length > 0 ? string.Format(CultureInfo.InvariantCulture, valueFormat, values[0]) : values[0]);

    /// <summary>The text at the later level; what has changed is coloured.</summary>
    public static string GetDisplaySkillDescription(MasterSkill? skill, string? description, int fromSkillLv, int toSkillLv) => Expand(
        skill, description, [fromSkillLv, toSkillLv],
        static values => values[0] == values[1] ? values[1] : $"<color={ColorUtility.FONT_COLOR_CODE_PINK}>{values[1]}</color>");

    private static string Expand(MasterSkill? skill, string? description, int[] levels, Func<string[], string> write)
    {
        if (skill is null) return Give("MasterSkillが見つからない.");
        if (skill.skillEffects is not { Length: > 0 }) return Give("MasterSkillEffectが見つからない. skillId.{0}", skill.id);
        if (string.IsNullOrEmpty(description)) return Give("nullかemptyの説明文. skillId.{0}", skill.id);
        // If effect 12 lasts 5 at the asked level, "{{12;d}} s" becomes "5 s". When ValuesOf gives
        // null, the match is put back unchanged.
        return Placeholder().Replace(description, match => ValuesOf(skill, match, levels) is { } values ? write(values) : match.Value);

        string Give(string error, params object[] args)
        {
            LogUtility.LogError(error, args);
            return description ?? "";
        }
    }

    /// <summary>The value at each of the levels; none when it cannot be told.</summary>
    private static string[]? ValuesOf(MasterSkill skill, Match match, int[] levels)
    {
        string id = match.Groups[1].Value;
        // The pattern allows any number of digits, so an id too large for an int fails to parse
        // and is handled like an unknown effect.
        MasterSkillEffect? effect = int.TryParse(id, CultureInfo.InvariantCulture, out int effectId)
            ? Array.Find(skill.skillEffects!, it => it.id == effectId)
            : null;
        if (effect is null)
        {
            LogUtility.LogError(
                "MasterSkillEffectが見つからない. matchStr.{0} skillId.{1} skillEffectId.{2} skillEffectIdStr.{3}", match.Value, skill.id, effectId, id);
            return null;
        }

        if (effect.skillEffectDetails is not { Length: > 0 } details) return null;
        // The values keep the order of the levels, on which the write callbacks rely: index 0 is
        // the first level, index 1 the later one. One level without a row gives up the whole
        // placeholder, so no half comparison is shown.
        var values = new string[levels.Length];
        for (int i = 0; i < levels.Length; i++)
        {
            if (Array.Find(details, it => it.level == levels[i]) is not { } detail)
            {
                LogUtility.LogError(
                    "スキルLvに対応したMasterSkillEffectDetailが見つからない.  matchStr.{0} skillId.{1} skillEffectId.{2} skillLv.{3}",
                    match.Value, skill.id, effectId, levels[i]);
                return null;
            }

            values[i] = match.Groups[2].Value switch
            {
                "d" => detail.activateEffectDuration.ToString(CultureInfo.InvariantCulture),
                "v" => detail.activateEffectValue.ToString(CultureInfo.InvariantCulture),
                var kind => Unknown(kind),
            };
        }

        return values;

        // Gives an empty string and not null, so the placeholder vanishes from the text instead of
        // staying in it.
        string Unknown(string kind)
        {
            LogUtility.LogError(
                "この種別のスキル説明文フォーマットには対応していません.  matchStr.{0} フォーマット種別.{1} skillId.{2} skillEffectId.{3}",
                match.Value, kind, skill.id, effectId);
            return "";
        }
    }

    /// <summary>
    /// Group 1 is the effect's id and group 2 the kind of value. ValuesOf reads both by number, so
    /// their order must stay.
    /// </summary>
    [GeneratedRegex(@"\{\{([0-9]+);([d|v])\}\}")]
    private static partial Regex Placeholder();
}
