/*
 * Checks which request, if any, results from putting a title into one of three slots or emptying a
 * slot.
 */
namespace Velmo.Client.Tests;

public sealed class HonorChoiceTests
{
    /// <summary>Worn are 1, 2 and none.</summary>
    [Theory]
    [InlineData(HonorSlot.main, 1, null)] // Already there: nothing to send.
    [InlineData(HonorSlot.sub2, null, null)]
    [InlineData(HonorSlot.main, 7, "7 2 -")]
    [InlineData(HonorSlot.main, null, "- 2 -")]
    [InlineData(HonorSlot.sub1, 1, "2 1 -")] // Both change places.
    [InlineData(HonorSlot.sub2, 1, "- 2 1")]
    public void No_title_is_worn_twice(HonorSlot slot, int? honor, string? expected)
    {
        UserHonorRequest? request = HonorChoice.Put(new UserProfile { honorId1 = 1, honorId2 = 2 }, slot, honor);
        // Ids are written in slot order with a dash for an empty slot. Putting 1 into sub1 sends
        // the 2 from there to main, which gives "2 1 -".
        string? sent = request is null ? null : string.Join(' ', ((int?[])[request.honorId1, request.honorId2, request.honorId3]).Select(static id => id?.ToString() ?? "-"));
        Assert.Equal(expected, sent);
    }
}
