using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

public sealed partial class AutoFire
{
    /// <summary>Whether, and how soon, the firearm fires by itself.</summary>
    public sealed class Model
    {
        public ReactiveProperty<bool> AutoFireEnabledInSettings { get; } = new();
        public ReactiveProperty<float> AutoFireChargeFraction { get; } = new();
    }
}
