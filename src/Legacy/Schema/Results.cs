/*
 * Declares events for scores and round results, character chatter, tutorial messages and server
 * timing. G_ScoreEvent and G_MostValuablePlayers hold only a token, so their content is defined by
 * the token's type and not here. The two server timing events are separate: G_ServerStatusEvent
 * uses whole numbers, G_ServerProfilerEvent fractions up to 32.
 */
using Legacy.Network;

namespace Legacy.Schema;

// One line for each property; the formatter would break each in two.
// csharpier-ignore-start

[Event(27, By.Server)]
public sealed partial class G_ScoreEvent
{
    /// <summary>
    /// Nullable, so a receiver has to check for null and for the token type it expects.
    /// </summary>
    public partial IToken? Data { get; set; }
}

[Event(28, By.Server)]
public sealed partial class G_SafeWonEvent
{
    public partial bool Won { get; set; }
    /// <summary>
    /// Allows -1 beside 0 to 4, so check the sign before using it as an index.
    /// </summary>
    [Range(-1, 4)] public partial int SafeID { get; set; }
    [Range(0, 15)] public partial int AchievementType { get; set; }
    /// <summary>
    /// Has no Range, unlike RankId, so the declaration sets no limit on it.
    /// </summary>
    public partial int RankPoints { get; set; }
    [Range(0, 31)] public partial int RankId { get; set; }
    /// <summary>
    /// The four flags are independent values; nothing in the type stops two of them from being true
    /// together.
    /// </summary>
    public partial bool IsInPromotion { get; set; }
    public partial bool WasPromoted { get; set; }
    public partial bool IsInDemotion { get; set; }
    public partial bool WasDemoted { get; set; }
}

[Event(29, By.Server)]
public sealed partial class G_MostValuablePlayers
{
    public partial IToken? Data { get; set; }
}

[Event(31)]
public sealed partial class G_PlayerChatterEvent
{
    [Range(0, 1023)] public partial int SppechID { get; set; }
    [Range(0, 255)] public partial int CharacterID { get; set; }
    [Sender] public partial Entity? Source { get; set; }
}

[Event(34)]
public sealed partial class G_TutorialMessageEvent
{
    [Range(0, 255)] public partial int MessageType { get; set; }
}

[Event(37, By.Server)]
public sealed partial class G_ServerStatusEvent
{
    [Range(0, 255)] public partial int FixedMin { get; set; }
    [Range(0, 255)] public partial int FixedMax { get; set; }
    [Range(0, 15)] public partial int FixedBeforeUpdate { get; set; }
    [Range(0, 255)] public partial int UpdateMin { get; set; }
    [Range(0, 255)] public partial int UpdateMax { get; set; }
    [Range(0, 255)] public partial int UpdateAverage { get; set; }
}

[Event(39, By.Server)]
public sealed partial class G_ServerProfilerEvent
{
    [Range(0, 32, 100)] public partial float UpdateMin { get; set; }
    [Range(0, 32, 100)] public partial float UpdateMax { get; set; }
    [Range(0, 32, 100)] public partial float FixedUpdateMin { get; set; }
    [Range(0, 32, 100)] public partial float FixedUpdateMax { get; set; }
    [Range(0, 32, 100)] public partial float LateUpdateMin { get; set; }
    [Range(0, 32, 100)] public partial float LateUpdateMax { get; set; }
    [Range(0, 32, 100)] public partial float CameraUpdateMin { get; set; }
    [Range(0, 32, 100)] public partial float CameraUpdateMax { get; set; }
}
// csharpier-ignore-end
