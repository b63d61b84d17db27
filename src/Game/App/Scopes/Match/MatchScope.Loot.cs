/*
 * Registers the serialized drop manager as a ready instance, and a locator through which the item
 * alerts are to be found.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchScope
{
    [Serialized]
    internal DropManager _dropManager = null!;

    partial void RegisterLoot(ScopeBuilder builder)
    {
        builder.RegisterInstance(_dropManager);
        builder.Register<Locator<IItemAlerts>>();
    }
}
