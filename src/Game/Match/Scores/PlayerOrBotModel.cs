using Engine.Reactive;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>A row of a scoreboard.</summary>
public sealed class PlayerOrBotModel(int index) : IComparable<PlayerOrBotModel>
{
    public int Index => index;

    /// <summary>The player's title account; a bot has none.</summary>
    public ReactiveProperty<CommonEntityKey?> PlayerEntityKey { get; } = new();

    /// <summary>The bot's name; empty for a player.</summary>
    public ReactiveProperty<string> BotName { get; } = new("");

    /// <summary>Whether it stands out, as the player's own does among those of his rivals.</summary>
    public ReactiveProperty<bool> IsMarked { get; } = new();

    public int CompareTo(PlayerOrBotModel? other) => other is null ? 1 : index.CompareTo(other.Index);
}
