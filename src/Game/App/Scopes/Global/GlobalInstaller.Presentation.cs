/*
 * Registers the helpers that menus use to show values, animated properties and readable time
 * spans, with the serialized InventoryConstants as a data asset.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalInstaller
{
    /// <summary>
    /// Has to be assigned before Install runs, which registers it.
    /// </summary>
    [Serialized]
    internal InventoryConstants _inventoryConstants = null!;

    partial void RegisterPresentation(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.Register<AnimatedReactivePropertyFactory>();
        builder.Register<HumanReadableTimeSpan>();
        builder.RegisterDataAsset(_inventoryConstants);
    }
}
