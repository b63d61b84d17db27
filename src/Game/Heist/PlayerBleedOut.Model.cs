using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed partial class PlayerBleedOut
{
    /// <summary>A downed character's wait for help.</summary>
    public sealed class Model
    {
        public ReactiveProperty<float> NormalizedBleedOutSkipTime { get; } = new();
        public ReactiveProperty<bool> InteractionInProgress { get; } = new();
        public ReactiveProperty<bool> BleedOutSkipInProgress { get; } = new();
    }
}
