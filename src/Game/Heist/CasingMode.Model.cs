/*
 * Holds the casing state, the mask text and its progress as reactive properties, so that observers
 * can follow their changes.
 */
using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed partial class CasingMode
{
    /// <summary>The time before the mask goes on.</summary>
    public sealed class Model
    {
        public ReactiveProperty<bool> CasingModeActive { get; } = new();
        public ReactiveProperty<string> MaskEquipText { get; } = new();
        public ReactiveProperty<float> MaskEquipProgressFraction { get; } = new();
    }
}
