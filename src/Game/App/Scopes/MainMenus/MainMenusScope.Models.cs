/*
 * Registers the model of the menus as a service of their scope.
 */
using Engine.Injection;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MainMenusScope
{
    partial void RegisterModels(ScopeBuilder builder) => builder.Register<MainMenusModel>();
}
