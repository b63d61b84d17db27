using Engine;
using Engine.Diagnostics;
using Legacy.Data;

namespace Legacy.Characters;

/// <summary>
/// How long a character waits around each ability, in seconds. For tuning, a file in the application's folder can say
/// otherwise.
/// </summary>
public sealed class AbilityStatics
{
    public const string RootNode = "AbilityVariables";

    public const float DefaultWaitDurationBeforeAbility3PV = 0.1f;
    public const float DefaultWaitDurationBeforeAbilityAI = 0.8f;
    public const float DefaultWaitDurationAfterAbilityAI = 1;
    public const float DefaultPlaceableWaitDurationBeforeAbilityAI = 0.9f;

    public readonly Waits MediShot = new(1, 1);
    public readonly Waits Jammer = new(1.25f, 1.25f);
    public readonly Waits Feedback = new(1.25f, 1.25f);
    public readonly Waits TripMine = new(0.9f, 1.27f);
    public readonly Waits SentryGun = new(1.5f, 1.5f);
    public readonly Waits Sensor = new(1.25f, 1.25f);
    public readonly Waits AmmoDrop = new(2.2f, 0.8f);

    /// <summary>Not in the file.</summary>
    public readonly Waits ArmorBag = new(1.5f, 1.5f);

    public static AbilityStatics Current => Application.Current.Facility<AbilityStatics>();

    /// <summary>Null for an application without a folder of its own.</summary>
    public static string? VariablesFileName =>
        Application.Current.Device.DataFolder is { } folder ? Path.Combine(folder, "abilityvariables.data") : null;

    private static EngineLog Log => Application.Current.Log;

    private (string Name, Waits Waits)[] Stored =>
        [
            (nameof(MediShot), MediShot),
            (nameof(Jammer), Jammer),
            (nameof(Feedback), Feedback),
            (nameof(TripMine), TripMine),
            (nameof(SentryGun), SentryGun),
            (nameof(Sensor), Sensor),
            (nameof(AmmoDrop), AmmoDrop),
        ];

    public void Save()
    {
        if (VariablesFileName is not { } file)
        {
            Log.Error("Saving to file failed: this application has no folder.");
            return;
        }

        var root = new DataNode(RootNode);
        foreach (var (name, waits) in Stored)
        {
            var node = root.AddNode(name);
            node.AddFloat(nameof(Waits.WaitDurationBeforeAbilityFPV), waits.WaitDurationBeforeAbilityFPV);
            node.AddFloat(nameof(Waits.WaitDurationAfterAbility3PV), waits.WaitDurationAfterAbility3PV);
        }

        try
        {
            DataNodeJson.ToJsonFile(root, file);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Saving to file failed: {exception.Message}");
        }
    }

    /// <summary>What the file lacks or garbles keeps its value.</summary>
    public void Load()
    {
        if (VariablesFileName is not { } file || !File.Exists(file))
        {
            Log.Info($"Couldn't find variable file: {VariablesFileName}");
            return;
        }

        try
        {
            var root = DataNodeJson.FromJsonFile(file);
            foreach (var (name, waits) in Stored)
            {
                Load(root?.FindNode(name), name, waits);
            }
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or FormatException)
        {
            Log.Error($"Loading from file failed: {exception.Message}");
        }
    }

    /// <summary>From the next start on.</summary>
    public void ResetVariables()
    {
        if (VariablesFileName is { } file)
        {
            File.Delete(file);
        }
    }

    private static void Load(DataNode? node, string name, Waits waits)
    {
        if (node is null)
        {
            Log.Warning($"The variable node for {name} wasn't found.");
            return;
        }

        Read(nameof(Waits.WaitDurationBeforeAbilityFPV), ref waits.WaitDurationBeforeAbilityFPV);
        Read(nameof(Waits.WaitDurationAfterAbility3PV), ref waits.WaitDurationAfterAbility3PV);

        void Read(string variable, ref float seconds)
        {
            if (node.FindFloatValue(variable, out var value))
            {
                seconds = value;
            }
            else
            {
                Log.Warning($"Failed to load variable '{variable}' in '{name}'!");
            }
        }
    }

    public sealed class Waits(float before, float after)
    {
        /// <summary>Until it has its effect, as its owner sees it.</summary>
        public float WaitDurationBeforeAbilityFPV = before;

        /// <summary>After that, as others see it.</summary>
        public float WaitDurationAfterAbility3PV = after;
    }
}
