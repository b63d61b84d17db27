/*
 * Ties a character's event trackers to one scoreboard cell. On spawn the score registers with the
 * ScoreboardFacade, which finds the cell and calls LinkToProperty back; the subclass then
 * subscribes its trackers to that cell. The networked properties must be set before Spawned runs,
 * as ScoreColumns does, because they choose the board, row and column.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>One character's cell in one column of the scoreboard. The trackers below it feed it.</summary>
public abstract partial class ScoreBehaviour : NetworkBehaviour
{
    [Networked]
    public partial NetworkId CharacterNetworkId { get; internal set; }

    [Networked]
    public partial NetworkTeamId CharacterNetworkTeamId { get; internal set; }

    /// <summary>The place of the score's column, from the left.</summary>
    [Networked]
    public partial int SortOrder { get; internal set; }
}

/// <inheritdoc/>
public abstract class ScoreBehaviour<T> : ScoreBehaviour
{
    /// <summary>
    /// Identifies the column within a board: scores with the same key share it, so they must also
    /// share T.
    /// </summary>
    [Serialized]
    internal LocalisationKey _headerKey;

    [Inject]
    private ScoreboardFacade _scoreboardFacade = null!;

    /// <summary>
    /// Not null while linked, which is how a second link is caught.
    /// </summary>
    private IDisposable? _registrationDisposable;

    public LocalisationKey HeaderKey => _headerKey;

    public void LinkToProperty(ReactiveProperty<T> property) =>
        _registrationDisposable = _registrationDisposable is null
            ? OnLinkToProperty(property)
            : throw new InvalidOperationException("ScoreBehaviour has already been linked with a property");

    protected abstract IDisposable OnLinkToProperty(ReactiveProperty<T> property);

    protected override void Spawned()
    {
        SceneObject.Name = $"{SceneObject.Name} - {CharacterNetworkId}";
        // Linking comes before tracking, so that the cell is already subscribed when the trackers
        // begin.
        _scoreboardFacade.RegisterScoreBehaviour(this);
        foreach (var tracker in SceneObject.GetAllInChildren<EventTrackerBehaviour>())
        {
            tracker.StartTrackingScore(CharacterNetworkId);
        }
    }

    protected override void Despawned()
    {
        _registrationDisposable?.Dispose();
        // Without this a later link would throw.
        _registrationDisposable = null;
    }
}
