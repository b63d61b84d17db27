using System.Net;
using Backend.DataModels;
using Backend.ProfilesModels;
using static Backend.PlayFabErrorCode;

namespace Services.Tests;

public sealed class SaveDataTests : IDisposable
{
    private readonly TestServices _services = SmallTitle.Start();

    public void Dispose() => _services.Dispose();

    [Fact]
    public void Objects_are_kept_verbatim_read_by_all_and_written_by_their_owner_at_the_right_version()
    {
        const string loadout = """{ "Skills" : 18446744073709551615, "At": "2030-01-01T00:00:00.10Z" }""";
        var (owner, other) = (_services.SignIn(), _services.SignIn());
        SetObjectsRequest Set(int version, string? text) =>
            new()
            {
                Entity = new() { Id = owner.EntityId },
                ExpectedProfileVersion = version,
                Objects =
                [
                    new()
                    {
                        ObjectName = "Loadout",
                        EscapedDataObject = text,
                        DeleteObject = text is null,
                    },
                ],
            };
        EntityProfileBody Profile() =>
            other.Call(new GetEntityProfileRequest { Entity = new() { Id = owner.EntityId } }).Profile!;

        owner.Call(Set(0, loadout)).ProfileVersion.ShouldBe(1);
        owner.Try(Set(0, "{}")).ShouldBe(EntityProfileVersionMismatch);
        other.Try(Set(1, "{}")).ShouldBe(NotAuthorized);

        other
            .Call(
                new GetObjectsRequest
                {
                    Entity = new() { Id = owner.EntityId },
                    EscapeObject = true,
                }
            )
            .Objects["Loadout"]
            .EscapedDataObject.ShouldBe(loadout);
        Profile().Objects["Loadout"].EscapedDataObject.ShouldBe(loadout);
        WireJson
            .Write(
                other
                    .Call(new GetObjectsRequest { Entity = new() { Id = owner.EntityId } })
                    .Objects["Loadout"]
                    .DataObject
            )
            .ShouldBe(loadout.Replace(" ", ""));
        Profile().Lineage!.MasterPlayerAccountId.ShouldBe(owner.PlayFabId);
        other
            .Call(
                new GetTitlePlayersFromMasterPlayerAccountIdsRequest
                {
                    MasterPlayerAccountIds = [owner.PlayFabId, "nobody"],
                }
            )
            .TitlePlayerAccounts.ShouldHaveSingleItem()
            .Value.Id.ShouldBe(owner.EntityId);
        owner.Call(Set(1, null));
        Profile().Objects.ShouldBeEmpty();
    }

    [Fact]
    public void Nobody_can_bloat_a_batch_of_profiles()
    {
        var player = _services.SignIn();
        PlayFabErrorCode Store(string name) =>
            player.Try(
                new SetObjectsRequest { Objects = [new() { ObjectName = name, EscapedDataObject = new('x', 100_000) }] }
            );

        (Store("One"), Store("One"), Store("Two")).ShouldBe((Success, Success, InvalidParams));
        player.Call(new GetObjectsRequest()).Objects.Keys.ShouldBe(["One"]);
        player.Call(
            new SetObjectsRequest { Objects = [new() { ObjectName = "Card", EscapedDataObject = new('x', 8000) }] }
        );
        player
            .Call(new GetEntityProfilesRequest { Entities = [new() { Id = player.EntityId }] })
            .Profiles.Single()
            .Objects.Keys.ShouldBe(["Card"]);
        player
            .Try(
                new GetEntityProfilesRequest
                {
                    Entities =
                    [
                        .. Enumerable.Repeat<Backend.ProfilesModels.EntityKey>(new() { Id = player.EntityId }, 26),
                    ],
                }
            )
            .ShouldBe(InvalidParams);
    }

    [Fact]
    public void A_file_changes_only_when_its_upload_is_finalised()
    {
        var player = _services.SignIn();
        Save(player, "first");

        var abandoned = Begin(player);
        Web.Put(abandoned, "half of the second");
        Web.Get(DownloadUrl(player)).Text.ShouldBe("first");
        player.Try(new InitiateFileUploadsRequest { FileNames = ["Settings"] }).ShouldBe(EntityFileOperationPending);
        player
            .Try(new AbortFileUploadsRequest { FileNames = ["Settings"], ProfileVersion = 1 })
            .ShouldBe(EntityProfileVersionMismatch);
        player.Call(new AbortFileUploadsRequest { FileNames = ["Settings"], ProfileVersion = 3 });

        var current = Begin(player);
        Web.Put(abandoned, "late").ShouldBe(HttpStatusCode.BadRequest);
        player.Try(new FinalizeFileUploadsRequest { FileNames = ["Settings"] }).ShouldBe(NoEntityFileOperationPending);
        Web.Put(current, "third");
        player.Call(new FinalizeFileUploadsRequest { FileNames = ["Settings"] });
        Web.Get(DownloadUrl(player)).Text.ShouldBe("third");

        player.Call(new DeleteFilesRequest { FileNames = ["Settings"] });
        player.Call(new GetFilesRequest()).Metadata.ShouldBeEmpty();
    }

    [Fact]
    public void The_address_of_a_file_is_its_owners_and_good_for_one_thing_for_a_while()
    {
        var player = _services.SignIn();
        Save(player, "private");
        var address = DownloadUrl(player);
        var signature = address.IndexOf('=') + 1;

        _services.SignIn().Try(new GetFilesRequest { Entity = new() { Id = player.EntityId } }).ShouldBe(NotAuthorized);
        Web.Put(address, "defaced").ShouldBe(HttpStatusCode.Forbidden);
        Web.Get($"{address[..signature]}AAAAAAAA{address[(signature + 8)..]}")
            .Status.ShouldBe(HttpStatusCode.Forbidden);
        _services.Pass(TimeSpan.FromMinutes(15));
        Web.Get(address).Status.ShouldBe(HttpStatusCode.Forbidden);
    }

    [Fact]
    public void An_account_has_room_for_its_saves_and_an_upload_ends_with_its_address()
    {
        var player = _services.SignIn();
        List<string> Open(params List<string> names) =>
            player
                .Call(new InitiateFileUploadsRequest { FileNames = names })
                .UploadDetails.ConvertAll(open => open.UploadUrl);
        var megabyte = new string('x', 1 << 20);

        Open("One", "Two", "Three")
            .Select(address => Web.Put(address, megabyte))
            .ShouldBe([HttpStatusCode.OK, HttpStatusCode.OK, HttpStatusCode.BadRequest]);
        _services.Pass(TimeSpan.FromMinutes(15));

        Web.Put(Open("Three").Single(), megabyte).ShouldBe(HttpStatusCode.OK);
    }

    [Fact]
    public void An_address_that_has_stored_too_much_for_one_day_changes_nothing_more()
    {
        using var limited = SmallTitle.Start(options => options with { LimitsRates = true });
        var players = Enumerable.Range(0, 35).Select(_ => limited.SignIn()).ToList();
        var megabyte = new string('x', 1 << 20);

        var outcomes = players
            .SelectMany(player =>
                player.Call(new InitiateFileUploadsRequest { FileNames = ["One", "Two"] }).UploadDetails
            )
            .Select(upload => Web.Put(upload.UploadUrl, megabyte))
            .ToList();

        outcomes.Count(status => status == HttpStatusCode.OK).ShouldBeInRange(50, 64);
        outcomes[^1].ShouldBe(HttpStatusCode.TooManyRequests);
        players[^1].Call(new GetFilesRequest());
        limited.Pass(TimeSpan.FromHours(8));
        Save(players[^1], "later");
    }

    private static string Begin(TestPlayer player) =>
        player.Call(new InitiateFileUploadsRequest { FileNames = ["Settings"] }).UploadDetails.Single().UploadUrl;

    private static string DownloadUrl(TestPlayer player) =>
        player.Call(new GetFilesRequest()).Metadata["Settings"].DownloadUrl;

    private static void Save(TestPlayer player, string text)
    {
        Web.Put(Begin(player), text).ShouldBe(HttpStatusCode.OK);
        player.Call(new FinalizeFileUploadsRequest { FileNames = ["Settings"] });
    }
}
