using Engine;

namespace Legacy.Settings;

/// <summary>Switches parts of the effects off, to find out what they cost. It is not stored.</summary>
public static class FeatureModeSettings
{
    public enum FeatureMode
    {
        All = 0,
        MuzzleOff = 1,
        Two = 2,
        Three = 3,
        Four = 4,
        Five = 5,
    }

    public static FeatureMode Mode
    {
        get => Application.Current.Facility<Choice>().Mode;
        set => Application.Current.Facility<Choice>().Mode = value;
    }

    private sealed class Choice
    {
        public FeatureMode Mode;
    }
}
