/*
 * Holds health, armour and their maxima as reactive values, so that a display can follow each one
 * without asking for it in every frame.
 */
using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

public sealed partial class HitPoints
{
    /// <summary>Health and armour.</summary>
    public sealed class Model
    {
        public ReactiveProperty<int> CurrentHealth { get; } = new();
        public ReactiveProperty<int> CurrentArmour { get; } = new();
        public ReactiveProperty<int> MaxHealth { get; } = new();
        public ReactiveProperty<int> MaxArmour { get; } = new();
        public ReactiveProperty<float> NormalizedHealth { get; } = new();
    }
}
