namespace Legacy.Characters;

/// <summary>The numbers that only one ability has.</summary>
public abstract class AbilitySpecificCustomData;

/// <summary>Whoever is almost down hits harder.</summary>
public static class FinalStand
{
    public const string PfString = "FinalStand";

    public sealed class FinalStandAbilityCustomData : AbilitySpecificCustomData
    {
        public float DamageIncreasePerc = 1.5f;

        /// <summary>At this share of the full health it begins.</summary>
        public float MaxHPPercActivation = 0.1f;
    }
}

/// <summary>Heals with each opponent who falls, a few times in a row.</summary>
public static class Vampire
{
    public const string PfString = "Vampire";

    public sealed class VampireAbilityCustomData : AbilitySpecificCustomData
    {
        public float HPRecovered = 5;
        public int StackCap = 5;

        /// <summary>In seconds, until it heals again after the last of them.</summary>
        public float CooldownTime = 30;
    }
}

/// <summary>Patches up whoever is near.</summary>
public static class ArmorBag
{
    public const string PfString = "ArmorBag";

    public sealed class ArmorBagAbilityCustomData : AbilitySpecificCustomData
    {
        public float RefillPercentage = 0.1f;
    }
}

/// <summary>Tells one's own side who comes.</summary>
public static class ThreatSense
{
    public const string PfString = "ThreatSense";

    public sealed class ThreatSenseAbilityCustomData : AbilitySpecificCustomData
    {
        public float DamageIncreasePerc = 1.1f;
    }
}
