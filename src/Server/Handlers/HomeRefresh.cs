/*
 * Answers the home screen's refresh by running only the steps that the request names: turning
 * leftover draw items into resources, and giving login bonuses. A step that was not asked for
 * changes nothing and returns an empty list. What is gained goes into the player's belongings
 * here, and the reply reports it.
 */
namespace Velmo.Server;

/// <summary>Hands out what has come due since the player's last visit to the home screen.</summary>
internal static class HomeRefresh
{
    public static void AddTo(ApiRoutes routes) => routes.OnPaying(Endpoints.PutUserHomeRefreshAPI, Refresh);

    private static UserHomeRefreshResponse Refresh(ApiCall call, UserHomeRefreshRequest request)
    {
        // Compares with the exact name of the enum member, and a missing list asks for nothing.
        bool Wants(RefreshableType type) => request.refreshableTypes?.Contains(type.ToString()) == true;
        return new UserHomeRefreshResponse
        {
            userConvertedGachaCeilItems = Wants(RefreshableType.convert_gacha_ceil_item) ? ConvertLeftovers(call) : [],
            userLoginBonuses = Wants(RefreshableType.login_bonus) ? LoginBonuses.Take(call) : [],
        };
    }

    /// <summary>Items of draws that have ended become what their box holds, once for each.</summary>
    private static UserConvertedGachaCeilItem[] ConvertLeftovers(ApiCall call)
    {
        CachedMaserDataAll tables = call.Content.Lookup;
        var converted = new List<UserConvertedGachaCeilItem>();
        foreach (UserGachaCeilItem held in call.Player.Data.userGachaCeilItems!.Where(held => held.quantity > 0))
        {
            MasterGachaCeilItem? item = tables.gachaCeilItems!.GetValueOrDefault(held.gachaCeilItemId);
            // Items that the tables don't know, or whose conversion has not started, keep their
            // quantity for a later visit.
            if (item is null || item.convertStartAt > call.Now) continue;
            UserResource[] each = Boxes.Open(tables, MasterResourceBox.PURPOSE_CONVERT_GACHA_CEIL_EXCHANGE, item.id);
            UserResource[] gained = [.. each.Select(one => one.Times(held.quantity))];
            call.Belongings.Give(gained);
            converted.Add(new UserConvertedGachaCeilItem
            {
                gachaCeilItemId = item.id,
                beforeQuantity = held.quantity,
                convertedUserResources = gained,
            });
            // Comes last, since the gain and beforeQuantity are both taken from the old number. At
            // 0 the filter of the loop passes the item over next time.
            held.quantity = 0;
        }

        return [.. converted];
    }
}
