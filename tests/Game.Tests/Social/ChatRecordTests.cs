using MessagePack;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Shared.Utils;

namespace Game.Tests.Social;

public sealed class ChatRecordTests
{
    private static readonly byte[] Accepted = Pack(new SerializedFriendInviteMessage(InviteType.Accept));

    public static TheoryData<string, byte[]> Records =>
        new()
        {
            { "92 D4 62 02 C6 00 00 00 03 20 91 02", Accepted },
            { "92 D4 62 04 C6 00 00 00 05 40 91 A2 68 69", Pack(new SerializedTextMessage("hi")) },
            {
                "92 D4 62 10 C6 00 00 00 12 F0 01 92 01 C4 0C 92 D4 62 02 C6 00 00 00 03 20 91 02",
                Pack(new SerializedChatMessage(ChatMessageType.FriendInvite, Accepted))
            },
            { "C3", Pack(true) },
        };

    [Theory]
    [MemberData(nameof(Records))]
    public void Other_builds_of_the_game_read_these_very_bytes(string expected, byte[] written) =>
        Convert.ToHexString(written).ShouldBe(expected.Replace(" ", ""));

    [Fact]
    public void A_loadout_is_small_and_one_from_a_newer_build_is_still_read()
    {
        var plain = MessagePackOptions.SafeOptions.WithCompression(MessagePackCompression.None);
        MessagePackSerializer.Serialize(new NetworkLoadoutBlueprint(), plain).Length.ShouldBe(42);

        // An armour with a fourth member, and a firearm that lacks its last two.
        MessagePackSerializer
            .Deserialize<NetworkBodyArmourBlueprint>(new byte[] { 0x94, 0x91, 5, 0x91, 6, 7, 0xC3 }, plain)
            .ShouldBe(new NetworkBodyArmourBlueprint(5, 6, 7));
        MessagePackSerializer
            .Deserialize<NetworkFirearmBlueprint>(new byte[] { 0x92, 0x91, 5, 0x91, 6 }, plain)
            .ShouldBe(new NetworkFirearmBlueprint(5, 6, default, 0));
    }

    [Theory]
    [InlineData("You fucking genius", "You ******* genius")]
    [InlineData("Sh1t, the c4ssette", "****, the c4ssette")]
    [InlineData("Enculé !", "****** !")]
    [InlineData("今天傻逼很多", "今天**很多")]
    [InlineData("Enviado a Dickens", "Enviado a Dickens")]
    public void Bad_words_are_hidden_and_harmless_ones_that_look_alike_are_not(string said, string shown) =>
        BadWords.Censor(said).ShouldBe(shown);

    private static byte[] Pack<T>(T record) => MessagePackSerializer.Serialize(record, MessagePackOptions.SafeOptions);
}
