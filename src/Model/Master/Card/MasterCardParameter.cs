using Kt;

namespace Velmo;

/// <summary>The power of one parameter at one card level.</summary>
[MessagePackObject(true)]
public sealed class MasterCardParameter
{
    public int id;
    public int cardId;
    public int cardLevel;
    public string? cardParameterType;
    public int power;

    [IgnoreMember]
    public CardParameterType CardParameterType => TextUtility.StringToEnum<CardParameterType>(cardParameterType);
}
