using Newtonsoft.Json;

namespace BackendData;

/// <summary>What the post begins with. The texts are the game's own, so that everybody reads them in his language.</summary>
internal static class News
{
    /// <summary>Newest first.</summary>
    public static object[] All =>
        [
            Item("Welcome", Season.Opens.AddDays(7), opensFirst: true),
            Item("Safes", Season.Opens.AddDays(3)),
            Item("Season", Season.Opens),
        ];

    private static object Item(string id, DateTime date, bool opensFirst = false)
    {
        var key = $"NEWS_{id.ToUpperInvariant()}";
        return new
        {
            NewsId = id,
            Timestamp = date,
            Title = key,
            Body = JsonConvert.SerializeObject(
                new
                {
                    Message = $"{key}_DESCRIPTION",
                    AlwaysShowOnLaunch = false,
                    ShowOnLaunchIfUnread = opensFirst,
                }
            ),
        };
    }
}
