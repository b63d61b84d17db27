/*
 * Lets observers follow a character's encumbrance and a preview of it, each as its own reactive
 * value.
 */
using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed partial class LootInventory
{
    /// <summary>The loot that a character carries.</summary>
    public sealed class Model
    {
        public ReactiveProperty<float> NormalizedEncumbrance { get; } = new();
        public ReactiveProperty<float> NormalizedEncumbrancePreview { get; } = new();
    }
}
