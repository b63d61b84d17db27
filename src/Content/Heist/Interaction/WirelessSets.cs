using Content.Geometry;
using Content.Levels;
using Content.Materials;
using Content.Sounds;
using Content.Ui;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Heist;

/// <summary>Sets in staff rooms, which a crew switches on to have a guard look elsewhere.</summary>
internal static class WirelessSets
{
    /// <param name="pose">Of what it stands on; whoever turns its knobs looks along its +z.</param>
    public static SceneObject PutWireless(this LevelWiring wiring, string name, Pose pose) =>
        wiring.Put(name, Build(), pose);

    public static SceneObject Build()
    {
        var root = LevelBuilder.Movable("Wireless", static set => Pledges.CathedralRadio(set, new SeededRandom(2)));
        root.Add<NetworkObject>();
        var playing = root.AddChild(
            LevelBuilder.Movable(
                "Playing",
                static dial => dial.Use(Palette.Glow(0xFFC060, 5)).Picture(new(0, 0.085f, -0.104f), new(0.074f, 0.044f))
            )
        );
        playing.AddNoise(
            new StaticNoiseProducer
            {
                _noiseLevel = 1.2f,
                _isAlerting = false,
                _isImmediateAlert = false,
                _frequencyPeriodSeconds = 0.35f,
            },
            Noises.MindedByAll
        );
        root.Add(
            new DummyInteractionVerifier
            {
                _interactionPermittedText = "INTERACT_WIRELESS_BUTTON",
                _interactionInProgressText = "INTERACT_WIRELESS",
            }
        );
        root.AddVoice(WirelessSounds.Bank);
        root.Add(new WirelessSet { _playing = playing });
        root.MakeUsable(
            InteractableType.None,
            InteractActionType.Default,
            0.6f,
            Hitbox.Box(new(0.5f, 0.5f, 0.4f), new(0, 0.2f, 0))
        );
        return root.OfferedUntilAlarm();
    }
}
