using System.Globalization;

namespace Velmo;

/// <summary>To what home invites, in this order.</summary>
public static class HomeBanners
{
    /// <summary>Each has a picture in pictures.txt of the content.</summary>
    public static IReadOnlyList<UserHomeBanner> All { get; } =
    [
        Of(1, "first_light", TransitionDestinationType.gacha, 1, "2026-01-01", "2036-01-01"),
        Of(2, "lamp_season", TransitionDestinationType.information, 12, "2026-11-01", "2027-01-31"),
        Of(3, "ferry_open", TransitionDestinationType.information, 1, "2026-01-01", "2036-01-01"),
        Of(4, "lights_up", TransitionDestinationType.virtual_live, 1, "2026-01-01", "2036-01-01"),
    ];

    /// <summary>Also those whose time is still to come: a game may run for days.</summary>
    public static UserHomeBanner[] At(long now) => [.. All.Where(banner => banner.endAt > now)];

    /// <param name="to">The number of the draw, the event or the piece of news.</param>
    private static UserHomeBanner Of(int id, string name, TransitionDestinationType type, int to, string startAt, string endAt) => new()
    {
        homeBannerId = id,
        seq = id,
        name = name,
        assetbundleName = name,
        transitionDestinationType = type.ToString(),
        transitionDestinationId = to,
        startAt = Midnight(startAt),
        endAt = Midnight(endAt),
    };

    private static long Midnight(string day) => DateTimeOffset.Parse(day, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal).ToUnixTimeMilliseconds();
}
