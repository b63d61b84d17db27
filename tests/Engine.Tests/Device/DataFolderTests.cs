/*
 * Checks, on real files in a temporary folder, that claiming a data folder clears abandoned drafts
 * and that an atomic write outlasts a short obstacle.
 */
using Engine.Files;

namespace Engine.Tests.Device;

public sealed class DataFolderTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void Claiming_a_folder_removes_what_a_crash_left_half_written_and_not_what_is_being_written()
    {
        var (left, current) = (_folder["credentials/DeviceId.1.draft"], _folder["preferences.json.2.draft"]);
        Directory.CreateDirectory(_folder["credentials"]);
        File.WriteAllText(left, "");
        File.WriteAllText(current, "");
        // An hour without a write marks this draft as left behind; the other has just been written
        // and may still be in use.
        File.SetLastWriteTimeUtc(left, DateTime.UtcNow.AddHours(-1));

        using var claim = DataFolder.Claim(_folder.Path);

        (File.Exists(left), File.Exists(current)).ShouldBe((false, true));
    }

    [Fact]
    public void A_file_that_cannot_be_replaced_just_now_is_replaced_a_moment_later()
    {
        // A folder with something in it blocks the target path until the thread removes it after
        // 50 ms, so Write has to keep trying at least that long.
        var inTheWay = Directory.CreateDirectory(_folder["save/x"]);
        var scanner = new Thread(() =>
        {
            Thread.Sleep(50);
            inTheWay.Parent!.Delete(recursive: true);
        });
        scanner.Start();

        AtomicFile.Write(_folder["save"], "kept"u8);

        scanner.Join();
        File.ReadAllText(_folder["save"]).ShouldBe("kept");
    }
}
