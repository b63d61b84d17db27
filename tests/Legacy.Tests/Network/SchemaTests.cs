/*
 * Guards what peers must agree on: the layout of the schema, the packing of each property, the
 * limits in setters, and the numbers of scenes and templates. The tests read the schema from
 * Factory.Current or work on states and commands directly, without a session or a network.
 */
using Engine.Net;
using Legacy.Network;
using Legacy.Online;
using Legacy.Schema;

namespace Legacy.Tests.Network;

public sealed class SchemaTests : IDisposable
{
    private readonly TestApplication _test = new();

    /// <summary>
    /// The test framework builds this class anew for each test, and the field above is set first,
    /// so the setup runs with a fresh application in place.
    /// </summary>
    public SchemaTests() => LegacyNetNetworkInternal_User.EnvironmentSetup();

    public void Dispose() => _test.Dispose();

    /// <summary>
    /// Peers of different builds meet. Whoever changes the layout on purpose stores what the test has written beside
    /// the sample, and the new hash as the resource.
    /// </summary>
    [Fact]
    public void The_layout_on_the_wire_is_the_stored_one()
    {
        var sample = Path.Combine(AppContext.BaseDirectory, "Network", "Schema.txt");
        // Written before the comparison, so that a failing run leaves the new layout to copy.
        File.WriteAllText($"{sample}.new", Factory.Current.Describe());
        File.ReadAllText($"{sample}.new").ShouldBe(File.ReadAllText(sample));
        LegacyNetHashLoader.LoadHashFromResource().ShouldBe(Factory.Current.Hash.ToString("N"));
    }

    [Fact]
    public void Every_property_arrives_as_its_packing_says_and_takes_no_bit_more()
    {
        var random = new Random(1);
        Span<byte> buffer = stackalloc byte[256];
        foreach (var property in Factory.Current.Types.SelectMany(type => type.Properties))
        {
            var (sent, arrived) = (new Slot[property.Slots], new Slot[property.Slots]);
            var (low, high, steps) = property.Range ?? new Limits(-1e6f, 1e6f);
            var value = low + random.NextSingle() * (high - low);
            // Packing cuts down to a whole step. With low -1, 10 steps to the unit and a value of
            // 0.57, 15.7 becomes 15, and 15 / 10 - 1 gives 0.5.
            var expected = property.Range is { } range
                ? (uint)((value - low) * steps) / MathF.Round(steps) + low
                : value;
            switch (property)
            {
                case FloatProperty or VectorProperty or QuaternionProperty:
                    // Fills four components whatever the kind; a property with fewer slots uses
                    // only the first ones.
                    sent[0].As<Quaternion>() = new(value, value, value, value);
                    break;
                case IntegerProperty:
                    sent[0].As<int>() = (int)(expected = MathF.Floor(value));
                    break;
                case BoolProperty:
                    sent[0].As<bool>() = true;
                    break;
                default:
                    continue;
            }

            var writer = new BitWriter(buffer);
            // Eight copies always end on a whole byte, so the packet's length in bytes equals the
            // bits of one copy: 11 bits make 88, which are 11 bytes. A single copy would hide
            // wasted bits in the padding.
            for (var time = 0; time < 8; time++)
            {
                property.Write(ref writer, sent);
            }

            var packet = writer.Finish();
            packet.Length.ShouldBe(property is IntegerProperty ? 32 : property.CountBits(sent), property.Path);
            var reader = new BitReader(packet);
            property.Read(ref reader, arrived);
            switch (property)
            {
                case IntegerProperty:
                    arrived[^1].As<int>().ShouldBe((int)expected, property.Path);
                    break;
                case BoolProperty:
                    arrived[^1].As<bool>().ShouldBeTrue(property.Path);
                    break;
                default:
                    // The last slot arrives right only if the components before it took the right
                    // number of bits.
                    arrived[^1].As<float>().ShouldBe(expected, 1e-4, property.Path);
                    break;
            }
        }
    }

    [Fact]
    public void Setters_clamp_and_report_only_what_is_new()
    {
        var soldier = new B_PlayerState
        {
            Position = new(2000, -5, -3000),
            Yaw = 400,
            SPActual = 1200,
            WeaponID = 200,
        };
        (soldier.Position, soldier.Yaw, soldier.SPActual, soldier.WeaponID).ShouldBe(
            (new Vector3(1024, -5, -1024), 360, 1000, 127)
        );
        soldier.Changes.ShouldBe(Bits(0, 1, 6, 17));

        soldier.Changes = 0;
        // 500 is clamped to 360, which the yaw already holds, and the tiny move after it is too
        // small to count, so neither marks a change.
        soldier.Yaw = 500;
        soldier.Position += new Vector3(0, 5e-6f, 0);
        soldier.Changes.ShouldBe(Bits());
        (soldier is IB_SoldierState, (object)new B_SoldierStateWithGrenade() is IB_SoldierState).ShouldBe(
            (true, false)
        );

        var lobby = new BL_LobbyState { RemainingTime = 75, MapNameIndex = -5 };
        lobby.Players[3].IconID = 200;
        (lobby.RemainingTime, lobby.MapNameIndex, lobby.Players[3].IconID).ShouldBe((60, -1, 127));
        // A change inside a player's entry is reported in the lobby's own mask, which has bits
        // beyond 63 and so needs 128 of them.
        lobby.Changes.ShouldBe(Bits(25, 64, 66));

        var input = B_PlayerMoveCommand.Create();
        (input.ShootOffset, input.Jump, input.TimeStamp) = (new(50, 0, -50), true, -7);
        (input.ShootOffset, input.TimeStamp).ShouldBe((new Vector3(40, 0, -40), -7));
    }

    [Fact]
    public void Scenes_and_templates_keep_their_numbers()
    {
        // Numbers start at zero, so 40 is the last scene. Names are matched by case: "HUD" has a
        // number while "hud" throws.
        LegacyNetScenes.AllScenes.Count().ShouldBe(41);
        (LegacyNetScenes_Internal.GetSceneIndex("HUD"), LegacyNetScenes_Internal.GetSceneName(40)).ShouldBe(
            (15, "Playground19")
        );
        Should.Throw<KeyNotFoundException>(() => LegacyNetScenes_Internal.GetSceneIndex("hud"));
        (LegacyNetTemplates.Glass_Long_LegacyNet.Value, LegacyNetTemplates.tar_prop_window.Value).ShouldBe((1, 44));
        StateSerializerTypeIds.IB_PlayerState.ShouldBe(B_PlayerState_Meta.Instance.Key);
    }

    /// <summary>
    /// Sets one bit for each index and gives zero for none: Bits(0, 1, 6) is 1 + 2 + 64 = 67.
    /// </summary>
    private static UInt128 Bits(params int[] indices) =>
        indices.Aggregate(UInt128.Zero, (bits, index) => bits | (UInt128.One << index));
}
