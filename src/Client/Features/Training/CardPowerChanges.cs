namespace Velmo;

/// <summary>What a card was worth before, and what it is worth now: its three powers and their sum.</summary>
public sealed class CardPowerChanges : Component
{
    [Part] private readonly UIPartsNumberChanger totalParam = null!;
    [Part] private readonly UIPartsNumberChanger[] paramChangers = null!;

    /// <param name="before">One number for each of <see cref="CardParameterType"/>.</param>
    public void Show(int[] before, int[] after)
    {
        for (int i = 0; i < paramChangers.Length; i++) paramChangers[i].SetUpChangeAfterColorFormat(before[i], after[i]);
        totalParam.SetUpChangeAfterColorFormat(before.Sum(), after.Sum());
    }

    /// <summary>The powers in the order in which they are shown.</summary>
    public static int[] Each(Func<CardParameterType, int> power) =>
        [power(CardParameterType.param1), power(CardParameterType.param2), power(CardParameterType.param3)];
}
