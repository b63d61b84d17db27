/*
 * Keeps the spectatable characters by team and moves the view from one to another.
 * SpectateLocalPlayer, SpectateNext and Lose all end in Spectate, which changes the observable
 * model, the SpectatedPlayer of the simulation model and the remembered team together, so a change
 * of view has to go through it. SpectateNext reaches a character only after AddSpectatable has
 * listed it under its team. Lose takes it out of the lists again and moves the view on if it was
 * the one being watched.
 */
using System.Runtime.InteropServices;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Knows through which character this peer looks at the match, and which others it could.</summary>
public sealed class SpectationManager(SimulationModel simulationModel) : IProvideModelOutput<SpectationManager.Model>
{
    private readonly Dictionary<int, List<Spectatable>> _spectatableLookup = [];
    private readonly Model _model = new();
    /// <summary>
    /// Spectate takes it from the character's team, and puts it back to 0 when it lets go of the
    /// previous character.
    /// </summary>
    private int _currentlySpectatedTeamId;
    /// <summary>
    /// Removing an entry does not adjust this index; the modulo in SpectateNext brings it back into
    /// range.
    /// </summary>
    private int _currentlySpectatedListIndex;

    public Spectatable? CurrentSpectatable => _model.CurrentSpectatble.Value;

    public SpectationType CurrentSpectationtype => _model.SpectationType.Value;

    public Model GetModel() => _model;

    /// <summary>
    /// The list of a new team is created right in the dictionary's slot, with one lookup.
    /// Duplicates are not filtered out: a character added twice needs two removals.
    /// </summary>
    public void AddSpectatable(int teamId, Spectatable spectatable) =>
        (CollectionsMarshal.GetValueRefOrAddDefault(_spectatableLookup, teamId, out _) ??= []).Add(spectatable);

    public void RemoveSpectatable(int teamId, Spectatable spectatable) =>
        _spectatableLookup.GetValueOrDefault(teamId)?.Remove(spectatable);

    public void Spectate(Spectatable? spectatable, SpectationType spectationType)
    {
        if (CurrentSpectatable is { } previous)
        {
            // Letting go comes before taking over, so spectating the same character again leaves
            // it switched on.
            previous.SetSpectating(false, spectationType);
            simulationModel.SpectatedPlayer.Value = null;
            _currentlySpectatedTeamId = 0;
        }

        _model.CurrentSpectatble.Value = spectatable;
        _model.SpectationType.Value = spectationType;
        spectatable?.SetSpectating(true, spectationType);
        if (spectatable?.CharacterModel is { } character)
        {
            _currentlySpectatedTeamId = character.TeamOwnerModel.TeamId.Value;
            simulationModel.SpectatedPlayer.Value = character;
        }
    }

    public void SpectateLocalPlayer()
    {
        if (simulationModel.LocalPlayer.Value is { } player)
        {
            Spectate(player.Spectatable, SpectationType.Default);
        }
    }

    /// <summary>Goes on to the team's next living character, or back to its previous one; stays if there is none.</summary>
    public void SpectateNext(int teamId, bool decrement, SpectationType spectationType)
    {
        if (_spectatableLookup.GetValueOrDefault(teamId) is not { Count: > 0 } team)
        {
            return;
        }

        if (teamId != _currentlySpectatedTeamId)
        {
            _currentlySpectatedListIndex = 0;
        }

        for (var step = 0; step < team.Count; step++)
        {
            // Adding Count - 1 steps back without a negative remainder: of 3 entries, index 0 goes
            // to 2. Each entry is tried once, the starting one last, so a lone living character is
            // chosen again.
            _currentlySpectatedListIndex =
                (_currentlySpectatedListIndex + (decrement ? team.Count - 1 : 1)) % team.Count;
            if (team[_currentlySpectatedListIndex].OrNull() is { CanSpectate: true } next)
            {
                Spectate(next, spectationType);
                return;
            }
        }
    }

    /// <summary>A character leaves the match: whoever watched it goes on to a team mate, or back to himself.</summary>
    public void Lose(Spectatable spectatable)
    {
        foreach (var team in _spectatableLookup.Values)
        {
            team.Remove(spectatable);
        }

        if (CurrentSpectatable != spectatable)
        {
            return;
        }

        // Clearing the view first makes the null check below work: SpectateNext leaves the view
        // alone when it finds nobody.
        Spectate(null, SpectationType.Default);
        SpectateNext(simulationModel.LocalPlayerTeam.Value.Id, decrement: false, SpectationType.Teammate);
        // If the lost character is the local player's own, there is nobody to return to and the
        // view stays empty.
        if (CurrentSpectatable is null && simulationModel.LocalPlayer.Value?.Spectatable != spectatable)
        {
            SpectateLocalPlayer();
        }
    }

    public sealed class Model
    {
        public ReactiveProperty<SpectationType> SpectationType { get; } = new();
        public ReactiveProperty<Spectatable?> CurrentSpectatble { get; } = new();
    }
}
