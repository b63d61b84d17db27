using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Whom this peer plays and whom it watches, for one match. Writers may set the same value in every tick.</summary>
public sealed class SimulationModel
{
    public ReactiveProperty<CharacterModel?> LocalPlayer { get; } = new();
    public ReactiveProperty<NetworkTeamId> LocalPlayerTeam { get; } = new();

    /// <summary>The one whose view and HUD are shown; null between two of them.</summary>
    public ReactiveProperty<CharacterModel?> SpectatedPlayer { get; } = new();
}
