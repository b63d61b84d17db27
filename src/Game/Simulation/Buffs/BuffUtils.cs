using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public static class BuffUtils
{
    private const uint LargestPrime = 4_294_967_291;

    /// <summary>
    /// The digits of all three numbers in a row. It is the same whenever a source applies a template again, which is how a
    /// receiver knows what to refresh.
    /// </summary>
    public static uint GenerateBuffID(int networkAssetId, NetworkId sourceId, NetworkId trackedBuffReceiverId)
    {
        var id = Append(Append((uint)networkAssetId, sourceId.Raw), trackedBuffReceiverId.Raw);
        return id <= uint.MaxValue ? (uint)id : Math.Max(1, (uint)(id % LargestPrime));
    }

    public static float DetermineBuffFloatValue(
        float primaryValue,
        BuffValueScalingType scalingType,
        Buff buff,
        int secondaryValue
    ) =>
        scalingType switch
        {
            BuffValueScalingType.Flat => primaryValue,
            BuffValueScalingType.PerStack => buff.StackCount * primaryValue,
            BuffValueScalingType.PerHighestStackCount => buff.HighestStackCount * primaryValue,
            BuffValueScalingType.PerTriggerValue => secondaryValue * primaryValue,
            BuffValueScalingType.PerTriggerValueInverted => -secondaryValue * primaryValue,
            _ => 0,
        };

    /// <summary>The same without its fraction.</summary>
    public static int DetermineBuffIntValue(
        float primaryValue,
        BuffValueScalingType scalingType,
        Buff buff,
        int secondaryValue
    ) => (int)DetermineBuffFloatValue(primaryValue, scalingType, buff, secondaryValue);

    /// <summary>Whether whoever looks for that kind of help finds it in a deployable that gives this buff.</summary>
    public static bool IsValidDeployableType(DeployableType deployableType, Buff buff) =>
        deployableType switch
        {
            DeployableType.Health => buff.IsBuffType(BuffType.HealthChange),
            DeployableType.Ammo => buff.IsBuffType(BuffType.AmmoChange),
            DeployableType.Armor => buff.IsBuffType(BuffType.ArmorChange),
            DeployableType.Buff => buff.IsBuffType(BuffType.StatChange),
            _ => false,
        };

    /// <summary>A table's entry for a level; its last for all beyond it.</summary>
    internal static float AtLevel(float[] perLevel, int level) => perLevel[Math.Clamp(level, 0, perLevel.Length - 1)];

    private static UInt128 Append(UInt128 digits, uint number)
    {
        UInt128 shift = 10;
        while (shift <= number)
        {
            shift *= 10;
        }

        return digits * shift + number;
    }
}
