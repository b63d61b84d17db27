using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;

namespace Content.Sounds;

/// <summary>The speech synthesiser "flite", which reads every line that has words.</summary>
internal static class Synthesiser
{
    public const int Rate = 16_000;

    private const int HeaderBytes = 44;

    private static readonly Lazy<string> Installed = new(() => Encoding.UTF8.GetString(Run("--version")));

    /// <summary>Another version may speak otherwise, so what is baked depends on it.</summary>
    public static string Version => Installed.Value;

    /// <param name="voice">One of "rms", "awb" and "slt".</param>
    /// <param name="line">With commas where the speaker pauses.</param>
    /// <param name="stretch">Above 1 is slower.</param>
    public static float[] Read(string voice, string line, float stretch)
    {
        var pace = string.Create(CultureInfo.InvariantCulture, $"duration_stretch={stretch:0.000}");
        var file = Run("-voice", voice, "--setf", pace, "-t", line, "-o", "/dev/stdout");
        return file.Length > HeaderBytes
            ? Array.ConvertAll(
                MemoryMarshal.Cast<byte, short>(file.AsSpan(HeaderBytes)).ToArray(),
                sample => sample / 32_768f
            )
            : throw new InvalidOperationException($"The voice '{voice}' of flite could not say: {line}");
    }

    private static byte[] Run(params string[] arguments)
    {
        try
        {
            using var process = Process.Start(
                new ProcessStartInfo("flite", arguments) { RedirectStandardOutput = true }
            )!;
            using var output = new MemoryStream();
            process.StandardOutput.BaseStream.CopyTo(output);
            return output.ToArray();
        }
        catch (Win32Exception exception)
        {
            throw new InvalidOperationException(
                "The voices need the speech synthesiser 'flite'. Run ./setup, or install the package 'flite'.",
                exception
            );
        }
    }
}
