/*
 * Gives the damage dealer one model for its whole life, so that the UI can watch the kill count
 * change.
 */
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

public sealed partial class DamageDealer : IProvideModelOutput<DamageDealer.Model>
{
    private readonly Model _model = new();

    public Model GetModel() => _model;

    /// <summary>The tally of what it has done.</summary>
    public sealed class Model
    {
        public ReactiveProperty<int> NumKills { get; } = new();
    }
}
