using Content.Geometry;
using Content.Levels;
using Content.Materials;
using Content.Props;
using Content.Ui;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Heist;

/// <summary>Readers and switches that open something elsewhere. They hang on a wall at z = 0 and are used once.</summary>
internal static class Locks
{
    private const float MendingSeconds = 14;

    /// <summary>Takes a card, and publishes a signal.</summary>
    /// <param name="card">What it asks for.</param>
    /// <param name="used">What it publishes.</param>
    /// <param name="after">It asks for the day card first until this has happened.</param>
    public static SceneObject Reader(ObjectiveItemType card, Signal used, Signal? after = null, bool stands = false)
    {
        var reader = (stands ? Devices.StandingReader : Devices.CardReader).Value.Clone();
        var slot = new ObjectiveItemConsumer
        {
            _requiredObjectiveItemType = card,
            _interactionPermittedUseItemText = "INTERACT_KEYCARD_BUTTON",
            _interactionDeniedNeedItemText =
                card == ObjectiveItemType.KeycardVip ? "READER_NEEDS_MANAGER" : "READER_NEEDS_DAY_CARD",
            _interactionInProgressUseItemText = "INTERACT_DOOR",
        };
        if (after is not null)
        {
            reader.RefuseUntil(after, new(slot), "READER_FIRST_DAY_CARD");
        }

        reader.Add(slot);

        // One that stands free has a back.
        reader.Add(new DoorSide { _front = false });
        var reach = Hitbox.Box(new(0.6f, 0.8f, 0.2f));
        reader
            .MakeUsable(InteractableType.KeycardReader, InteractActionType.UseKeycard, 2, reach)
            ._maxNumberOfInteractions = 1;
        return reader.PublishesOnInteraction(used).ReachedUntil(used);
    }

    /// <summary>A lever in a steel case. Where the fuse has blown, mending that takes time.</summary>
    public static SceneObject Switch(Signal thrown, bool isDead = false)
    {
        var lever = LevelBuilder.Movable(nameof(Switch), box => DrawCase(box, isBurnt: isDead));
        var before = lever.AddChild(LevelBuilder.Movable("Before", handle => DrawLever(handle, isLive: !isDead)));
        var after = lever.AddChild(LevelBuilder.Movable("After", handle => DrawLever(handle, isLive: isDead)));
        after.IsActive = false;
        lever.Add(
            new DummyInteractionVerifier
            {
                _interactionPermittedText = isDead ? "INTERACT_FUSE_BUTTON" : "INTERACT_SWITCH_BUTTON",
                _interactionInProgressText = isDead ? "INTERACT_FUSE" : "INTERACT_SWITCH",
            }
        );
        lever
            .MakeUsable(
                InteractableType.Server,
                isDead ? InteractActionType.Repair : InteractActionType.Default,
                isDead ? MendingSeconds : 1,
                Hitbox.Box(new(0.7f, 0.8f, 0.3f))
            )
            ._maxNumberOfInteractions = 1;
        lever.PublishesOnInteraction(thrown).ReachedUntil(thrown);
        lever.OnceCounted(thrown, new DisableOnNetworkValueChanged { _objectToDisable = before });
        lever.OnceCounted(thrown, new EnableOnNetworkValueChanged { _objectToEnable = after });
        return lever;
    }

    /// <summary>Stands before something that could be used, and says why it cannot.</summary>
    /// <param name="thing">What is seen there.</param>
    /// <param name="why">A text's key.</param>
    /// <param name="reach">Nearer to whoever aims than what it refuses.</param>
    /// <param name="after">It refuses nothing until this has happened.</param>
    public static SceneObject Refusing(this SceneObject thing, string why, Hitbox reach, Signal? after = null)
    {
        thing.Add(new DummyInteractionVerifier { _interactionPermitted = false, _interactionDeniedText = why });
        thing.MakeUsable(InteractableType.None, InteractActionType.Default, 1, reach);
        return after is null ? thing : thing.ReachedAfter(after);
    }

    /// <summary>Hangs before a way that opens by itself, and says how much of what opens it is done.</summary>
    /// <param name="signal">What has to come as often as there are texts.</param>
    /// <param name="reach">Nearer to whoever aims than the way itself.</param>
    /// <param name="refusals">Texts' keys.</param>
    public static SceneObject Notice(Signal signal, Hitbox reach, params string[] refusals)
    {
        var notice = new SceneObject(nameof(Notice));
        notice.RefuseUntil(signal, default, refusals);
        notice.MakeUsable(InteractableType.None, InteractActionType.Default, 1, reach);
        return notice;
    }

    /// <summary>What can be used already says why it may not be, until a signal has come.</summary>
    /// <param name="refusals">Texts' keys, one for each time that the signal has to come.</param>
    public static SceneObject RefusingUntil(this SceneObject thing, Signal signal, params string[] refusals)
    {
        var interaction = thing.Require<Interactable>().Interactions[0];
        thing.RefuseUntil(signal, interaction.InteractionCanStartVerifierContainer, refusals);
        interaction.InteractionCanStartVerifierContainer = new(thing.Require<RefuseWhileUncounted>());
        return thing;
    }

    private static void RefuseUntil(
        this SceneObject thing,
        Signal signal,
        IVerifyInteractionCanStartContainer then,
        params string[] refusals
    )
    {
        thing.Ensure<NetworkObject>();
        thing.Add<NetworkedGenericGameEventTracker>();
        thing.Add(new GenericGameEventListener { _genericGameEventTracker = signal.Tracker() });
        thing.Add(new RefuseWhileUncounted { _refusals = refusals, _then = then });
    }

    private static void DrawCase(LevelBuilder level, bool isBurnt)
    {
        level.Use(Palette.DarkSteel).Box(new(0, 0, -0.06f), new(0.32f, 0.46f, 0.12f), 0.015f);
        if (isBurnt)
            level.Use(Palette.Rubber).Box(new(0, -0.02f, -0.121f), new(0.24f, 0.3f, 0.006f));
    }

    private static void DrawLever(LevelBuilder level, bool isLive)
    {
        level
            .Use(Palette.Glow(isLive ? 0x58E0A0u : 0x301010u, isLive ? 4 : 1))
            .Sphere(new(0.09f, 0.16f, -0.13f), 0.02f, 8);
        using var _ = level.At(0, -0.02f, -0.12f, pitch: isLive ? -35 : -145);
        level.Use(Palette.Plain(0x3C9C8C, 0.4f)).Box(new(0, 0.1f, -0.02f), new(0.05f, 0.22f, 0.03f), 0.008f);
    }
}
