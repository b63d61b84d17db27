using Content.Ui;
using Engine.Net;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Heist;

/// <summary>One step of a level's story.</summary>
/// <param name="Name">Of its template, and in analytics.</param>
/// <param name="Text">The key of what the HUD says.</param>
/// <param name="Icon">Beside the text.</param>
/// <param name="Signal">What it counts; without one it counts seconds.</param>
/// <param name="Amount">How many it takes.</param>
internal sealed record Objective(string Name, string Text, Sprite Icon, Signal? Signal, int Amount = 1)
{
    /// <summary>Nobody is missing, and the driver need not wait any longer.</summary>
    public static Signal Left { get; } = Signal.Interacted(60);

    /// <summary>A clip of <see cref="Sounds.ObjectiveSounds"/>, as is <see cref="Praise"/>.</summary>
    public string Briefing { get; init; } = "";
    public string Praise { get; init; } = "";

    /// <summary>Adds to its template what goes with it: cards, markers, triggers on its start or its end.</summary>
    public Action<SceneObject>? Extras { get; init; }

    public LevelObjective.Config Config =>
        new()
        {
            GameEventTrackerTemplate = Signal?.Tracker(),
            DescriptionOverride = Text,
            AmountToComplete = Amount,
            Unit =
                Signal is null ? LevelObjective.Unit.Seconds
                : Signal == Signal.WorthSecured ? LevelObjective.Unit.Dollars
                : LevelObjective.Unit.Things,
            StartAudioClip = Briefing,
            EndAudioClip = Praise,
            ObjectiveIcon = Icon,
        };

    public static Objective Masks(string briefing) =>
        new("Masks", "OBJECTIVE_LOOK_ROUND", Icons.Mask, Signal.Masked) { Briefing = briefing, Praise = "MasksOn" };

    /// <summary>Asks for loot of some worth, which each contract names.</summary>
    public static Objective Fill(string name, string text, Sprite icon, string briefing) =>
        new(name, text, icon, Signal.WorthSecured) { Briefing = briefing, Praise = "GoalReached" };

    /// <summary>Whoever has enough says so. Until then, all that is carried still pays.</summary>
    public static Objective TellDriver(string name, string text, Signal told) =>
        new(name, text, Icons.Exit, told) { Briefing = "TellTheDriver", Praise = "DriverTold" };

    /// <summary>In which a last bag still counts, unless the crew has <see cref="Left"/>.</summary>
    public static Objective LastCall(string text, int seconds, string briefing) =>
        new("LastCall", text, Icons.Clock, Signal: null, seconds)
        {
            Briefing = briefing,
            Praise = "AnnouncerVictory",
            Extras = static objective =>
            {
                var timer = objective.Require<LevelObjectiveTimer>();
                objective.Add(new NetworkedGenericGameEventTracker { _networkValueChangeHandlers = [timer] });
                objective.Add(new GenericGameEventListener { _genericGameEventTracker = Left.Tracker() });
            },
        };

    public LevelObjective BuildTemplate()
    {
        var root = new SceneObject(Name).Add<NetworkObject>().SceneObject;
        var objective = root.Add<LevelObjective>();
        root.Add<Component>(
            Signal is null
                ? new LevelObjectiveTimer()
                : new NetworkedGenericGameEventTracker { _networkValueChangeHandlers = [objective] }
        );
        Extras?.Invoke(root);
        return objective;
    }
}
