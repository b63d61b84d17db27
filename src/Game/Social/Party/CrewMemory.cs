using Engine;
using Engine.Device;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>
/// Who has been with the player in which party, by the ids of their title accounts. The last crew is also kept for the next
/// run of the game, in case that this one breaks off.
/// </summary>
internal sealed class CrewMemory
{
    private const string Key = "Crew";

    private readonly Preferences _preferences = Application.Current.Preferences;
    private readonly HashSet<(string Party, string Player)> _companions = [];

    public void Add(string party, string companion) => _companions.Add((party, companion));

    public bool Contains(string party, string player) => _companions.Contains((party, player));

    public string[] GetCompanions(string party) =>
        [.. _companions.Where(companion => companion.Party == party).Select(companion => companion.Player)];

    public void Keep(string player, string party) =>
        _preferences.KeepRecord(Key, new Crew(player, party, GetCompanions(party)));

    /// <summary>The party in which the player's last run broke off, whose members he knows again; null if there is none.</summary>
    public string? Recall(string player)
    {
        if (_preferences.FindRecord<Crew>(Key) is not { } crew || crew.Player != player)
        {
            return null;
        }

        _companions.UnionWith(crew.Others.Select(other => (crew.Party, other)));
        return crew.Party;
    }

    /// <summary>He has left it of his own accord.</summary>
    public void Drop() => _preferences.DropRecord(Key);

    private sealed record Crew(
        string? Player,
        [property: JsonRequired] string Party,
        [property: JsonRequired] string[] Others
    );
}
