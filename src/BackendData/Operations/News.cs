using Newtonsoft.Json;

namespace BackendData;

internal static class News
{
    /// <summary>Newest first.</summary>
    public static object[] All =>
        [
            Item(
                "Welcome",
                Season.Opens.AddHours(2),
                "Welcome to Vornak",
                "Case the place, put on the mask, take what you came for and leave. The first contract is free, so you are never too poor to play. Every match pays reputation, won or lost, and reputation opens new districts, harder contracts and new gear."
            ),
            Item(
                "Safes",
                Season.Opens.AddHours(1),
                "Safes and upgrades",
                $"A finished heist brings home a safe. Set the drill going before your next match and it is open when you return; you have room for {Safes.Slots}. Safes hold copies of gear, and copies and cash buy its levels. Every copy is also sold at the counter, for cash."
            ),
            Item(
                "Season",
                Season.Opens,
                "The first season",
                "Forty steps of masks, suits and portraits, at your own pace: the season stays open for years. Gold buys looks and nothing else, and side jobs pay some every week."
            ),
        ];

    private static object Item(string id, DateTime date, string title, string message) =>
        new
        {
            NewsId = id,
            Timestamp = date,
            Title = title,
            Body = JsonConvert.SerializeObject(
                new
                {
                    Message = message,
                    AlwaysShowOnLaunch = false,
                    ShowOnLaunchIfUnread = false,
                }
            ),
        };
}
