/*
 * Builds the scope for services that outlast a single screen or match, with the installer that
 * feeds it. Installer gathers shared tables and settings from other content, and Scope wraps it,
 * together with a debug installer, in a GlobalScope on a fresh root.
 */
using BackendData;
using Content.Baking;
using Content.Simulation;
using Content.Sounds;
using Content.Stats;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;

namespace Content.App;

[Package("Global")]
internal static class GlobalState
{
    public static Entry<GlobalInstaller> Installer { get; } =
        new(() =>
        {
            var installer = new GlobalInstaller { Name = nameof(GlobalInstaller) };
            installer._assetLookup = BuildIdentity.Lookup.Value;
            // The level limit is read from Upgrades, so the inventory cannot disagree with the
            // upgrade tables about it.
            installer._inventoryConstants = new()
            {
                MaxLevel = Upgrades.MaxLevel,
                TesselPassTier = 1,
                PremiumTier = 2,
            };
            // The match installer takes the same entry, so both scopes work with one network
            // configuration.
            installer._networkConfig = NetworkTemplates.NetworkConfig.Value;
            installer._loadupMusicClip = LoadingMusic.Bank.Clip("LoadingLoop");
            installer._friendAndEnemyDescriptionAsset = HeistTables.Sides.Value;
            installer._aiRandomLoadoutPresetsAsset = NpcLoadouts.NpcPresets.Value;
            return installer;
        });

    public static Entry<SceneObject> Scope { get; } =
        new(() =>
        {
            var root = new SceneObject("GlobalScope");
            // Installers are listed with the real one first and the debug one second.
            root.Add(
                new GlobalScope
                {
                    _installers = [Installer.Value, new GlobalDebugInstaller { Name = nameof(GlobalDebugInstaller) }],
                }
            );
            return root;
        });
}
