using Engine.Reactive;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed partial class LevelObjective
{
    /// <summary>What the amounts of an objective are.</summary>
    public enum Unit
    {
        Things = 0,
        Dollars = 1,
        Seconds = 2,
    }

    /// <summary>What a level asks for in one step of its chain.</summary>
    [Serializable]
    public sealed record Config
    {
        /// <summary>Counts the events that complete it; a timed objective has none.</summary>
        public GenericGameEventTracker? GameEventTrackerTemplate { get; init; }

        /// <summary>The key of its text. Without one, an English text is made up from the tracker.</summary>
        public string DescriptionOverride { get; init; } = "";

        /// <summary>Seconds, if it is timed.</summary>
        public int AmountToComplete { get; init; }
        public Unit Unit { get; init; }

        [field: SoundOf]
        public string StartAudioClip { get; init; } = "";

        [field: SoundOf]
        public string EndAudioClip { get; init; } = "";

        public Sprite? ObjectiveIcon { get; init; }

        public static string GetDescription(Config config)
        {
            if (!string.IsNullOrEmpty(config.DescriptionOverride))
            {
                return config.DescriptionOverride;
            }

            var (tracker, amount) = (config.GameEventTrackerTemplate, config.AmountToComplete);
            var which = tracker?.MetaDataConstraintsBlueprint.IntConstraintBlueprints is [var first, ..]
                ? first.ComparisonValue
                : 0;
            return tracker?.GenericGameEventVariant switch
            {
                GenericGameEventVariant.LootSecured => $"Secure ${amount}K in the van",
                GenericGameEventVariant.EnteredLocation => $"Enter the {(MetaDataLocation)which}",
                GenericGameEventVariant.Interacted => $"Interact with {(InteractableType)which}",
                GenericGameEventVariant.PickedUpLoot => $"Grab ${amount}K of {(LootItemType)which}",
                _ => "",
            };
        }
    }

    /// <summary>An objective and how far it has come.</summary>
    public sealed class Model
    {
        /// <summary>May go past <see cref="AmountToComplete"/>.</summary>
        public ReactiveProperty<int> CurrentAmount { get; } = new();
        public ReactiveProperty<int> AmountToComplete { get; } = new();
        public ReactiveProperty<Unit> Unit { get; } = new();

        /// <summary>A key to be localised.</summary>
        public ReactiveProperty<string> Description { get; } = new("");
        public ReactiveProperty<Sprite?> Icon { get; } = new();

        public override string ToString() =>
            $"Description : {Description}, CurrentAmount : {CurrentAmount}, AmountToComplete : {AmountToComplete}";
    }
}
