/*
 * Registers the settings and controller map models in a scope and, once the scope is built, fills
 * the settings from DefaultSettings.
 */
using BackendData;
using Engine.Injection;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Shared.Serialization;

namespace Content.Ui;

/// <summary>A new player's settings without a backend, for the gallery and for tests.</summary>
internal static class SettingsScope
{
    public static void RegisterDefaultSettings(this ScopeBuilder builder)
    {
        builder.Register<SettingsModel>();
        builder.Register<ControllerMapModel>();
        builder.RegisterBuildCallback(scope => scope.Resolve<SettingsModel>().FillWithDefaults());
    }

    /// <summary>
    /// Goes by way of JSON to fill the given model in place, so whoever already holds it sees the
    /// defaults.
    /// </summary>
    public static void FillWithDefaults(this SettingsModel settings) =>
        EngineJsonSerializerFactory
            .ConstructJsonSerializer(Formatting.None, NullValueHandling.Ignore)
            .PopulateFromString(JsonConvert.SerializeObject(DefaultSettings.Model), settings);
}
