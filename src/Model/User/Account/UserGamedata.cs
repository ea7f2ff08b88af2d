namespace Velmo;

/// <summary>The player's name, rank and money.</summary>
[MessagePackObject(true)]
public sealed class UserGamedata
{
    public long userId;
    public string? name;

    /// <summary>The number of the main deck.</summary>
    public int deck;

    public int rank;
    public int exp;
    public int totalExp;
    public int coin;
    public int virtualCoin;
    public ChargedCurrency? chargedCurrency;
    public Boost? boost;

    /// <summary>Jewels, bought and earned.</summary>
    [MessagePackObject(true)]
    public sealed class ChargedCurrency
    {
        public int paid;
        public int free;

        [IgnoreMember]
        public int Total => paid + free;
    }

    /// <summary>The points that a live can spend for more rewards.</summary>
    [MessagePackObject(true)]
    public sealed class Boost
    {
        public int current;

        /// <summary>Where counting towards the next point began, in milliseconds.</summary>
        public ulong recoveryAt;
    }
}
