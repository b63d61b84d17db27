/*
 * Registers the localisation facade and its font configuration, and sets the default font of the
 * whole application.
 */
using Engine;
using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class BootstrapScope
{
    [Serialized]
    internal LocalisationFontConfig _localisationFontConfig = null!;

    [Serialized]
    internal Font _defaultFont = null!;

    partial void RegisterLocalisation(ScopeBuilder builder)
    {
        builder.Register<LocalisationFacade>().AsSelfAndInterfaces();
        builder.RegisterDataAsset(_localisationFontConfig);
        // The font belongs to the application, not the container, so the callback needs nothing
        // from the scope it is given.
        builder.RegisterBuildCallback(_ => Application.Current.Ui.DefaultFont = _defaultFont);
    }
}
