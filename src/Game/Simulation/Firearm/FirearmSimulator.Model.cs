using Engine.Reactive;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

public sealed partial class FirearmSimulator : IProvideModelOutput<FirearmSimulator.Model>
{
    private readonly Model _model = new();

    public Model GetModel() => _model;

    /// <summary>The firearm in hand, as the reticle shows it.</summary>
    public sealed class Model
    {
        public ReactiveProperty<float> BulletSpread { get; } = new();
    }
}
