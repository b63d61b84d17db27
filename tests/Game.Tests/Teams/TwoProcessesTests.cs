/*
 * Starts the services, a host and a guest as real processes and follows them by what they print.
 * Each program gets its own data folder under one temporary folder, and the players learn the
 * address of the services from the services' own output. The processes are collected in a list, so
 * that Dispose can end them even when the test fails halfway.
 */
using System.Diagnostics;
using Engine.Device;

namespace Game.Tests.Teams;

public sealed class TwoProcessesTests : IDisposable
{
    /// <summary>Several starts of the game on one busy core have to fit into it.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    private readonly TemporaryFolder _folder = new();
    private readonly List<Process> _processes = [];

    [Fact]
    public async Task One_program_finds_anothers_session_through_services_that_run_alone_and_joins_it_over_udp()
    {
        var services = Start("Services", "--listen", "127.0.0.1:0", "--data", _folder["services"]);
        // Port 0 lets the system choose a free one, so the address is known only from the last
        // word of this line.
        var address = (await LineOf(services, "http")).Split(' ')[^1];

        var host = Play("host", address);
        await LineOf(host, "StartGame complete!");
        var guest = Play("guest", address);

        // LineOf drops the lines it passes over, so the waits on one process must follow the order
        // in which it prints.
        await LineOf(guest, "OnConnectedToServer");
        await LineOf(guest, "OnInput");
        await LineOf(host, "OnConnectRequest: 127.0.0.1");
        await LineOf(host, "OnPlayerJoined");

        // There is no kill command on Windows. Elsewhere the signal must lead to an orderly quit.
        if (!OperatingSystem.IsWindows())
        {
            Process.Start("kill", ["-TERM", $"{guest.Id}"]).Dispose();
            await LineOf(guest, "Application.Quit");
        }
    }

    public void Dispose()
    {
        // The last to start ends first, and each is awaited so that it no longer holds files when
        // the folder is deleted.
        foreach (var process in Enumerable.Reverse(_processes))
        {
            process.Kill();
            process.WaitForExit();
            process.Dispose();
        }

        _folder.Dispose();
    }

    private static async Task<string> LineOf(Process process, string words)
    {
        // The limit holds for each call anew, not for the test as a whole.
        using var patience = new CancellationTokenSource(Patience);
        while (await process.StandardOutput.ReadLineAsync(patience.Token) is { } line)
        {
            if (line.Contains(words))
            {
                return line;
            }
        }

        throw new EndOfStreamException($"{process.StartInfo.FileName} has ended without saying '{words}'.");
    }

    private Process Play(string player, string services)
    {
        // Writes the preferences into the folder the program will use, and is disposed before that
        // program starts.
        using (var earlier = new TestApplication(new() { Device = new DeviceInfo { DataFolder = _folder[player] } }))
        {
            earlier.Application.Preferences.SetInt("accepted", 1);
            earlier.Application.Preferences.SetText("AuthenticationMethod", "DeviceId");
            earlier.Application.Preferences.Save();
        }

        return Start(
            "Vornak",
            "--offscreen",
            "--mute",
            "--size",
            "64x36",
            "--data",
            _folder[player],
            "--services",
            services,
            "--test-session",
            "Rehearsal"
        );
    }

    private Process Start(string program, params string[] arguments)
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, program), arguments)
        {
            RedirectStandardOutput = true,
        };
        _processes.Add(Process.Start(start)!);
        return _processes[^1];
    }
}
