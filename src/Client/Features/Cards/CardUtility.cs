namespace Velmo;

/// <summary>What a card is worth, and how far it can grow. What the tables lack is logged and counts as 0.</summary>
public static partial class CardUtility
{
    private static MasterDataManager Master => MasterDataManager.Instance;

    /// <summary>The number of a unit in the filter of card lists; 0 for none of the six.</summary>
    public static byte ConvertUnitByte(string? unit) => (byte)(TextUtility.StringToEnum<UnitType>(unit) switch
    {
        UnitType.none or UnitType.any => FilterUnit.All,
        UnitType.vokari => FilterUnit.Unit6,
        UnitType other => (FilterUnit)(other - 1),
    });

    /// <summary>The number of an attribute; 0 for none of the five.</summary>
    public static byte ConvertAttributeByte(string? attribute) =>
        TextUtility.StringToEnum<CardAttributeType>(attribute) is var type and not CardAttributeType.any ? (byte)type : (byte)0;

    public static bool IsLockedScenario(EpisodeStatus scenarioStatus) => scenarioStatus is EpisodeStatus.can_not_read or EpisodeStatus.unreleased;

    internal static int SumOfParameters(Func<CardParameterType, int> valueOf) =>
        valueOf(CardParameterType.param1) + valueOf(CardParameterType.param2) + valueOf(CardParameterType.param3);

    /// <summary>Many rows have a value for each parameter, in fields of their own.</summary>
    private static T? Pick<T>(CardParameterType parameter, T first, T second, T third) => parameter switch
    {
        CardParameterType.param1 => first,
        CardParameterType.param2 => second,
        CardParameterType.param3 => third,
        _ => default,
    };
}
