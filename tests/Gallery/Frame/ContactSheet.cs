using Content.Ui;
using SkiaSharp;

namespace Gallery;

/// <summary>Pictures side by side with their names, twelve to a file, to judge many at one look.</summary>
internal sealed class ContactSheet : IDisposable
{
    private const string Option = "--sheet";
    private const int Columns = 3;
    private const int Rows = 4;
    private const int Width = 640;
    private const int Height = 360;
    private const int Margin = 6;
    private const int Caption = 20;

    private readonly string _file;
    private readonly DirectoryInfo _pictures = Directory.CreateTempSubdirectory("sheet");

    private ContactSheet(string file) => _file = file;

    /// <summary>Null if no sheet is asked for. Otherwise the rest of the command line asks for the pictures on it.</summary>
    public static ContactSheet? TakeFrom(List<string> arguments)
    {
        var at = arguments.IndexOf(Option);
        if (at < 0 || at + 1 == arguments.Count)
            return null;

        var sheet = new ContactSheet(arguments[at + 1]);
        arguments.RemoveRange(at, 2);
        arguments.AddRange(["--picture", Path.Combine(sheet._pictures.FullName, "*.png")]);
        return sheet;
    }

    /// <summary>Once the pictures are there. Several files are numbered.</summary>
    public void Write()
    {
        var sheets = Directory.GetFiles(_pictures.FullName).Order().Chunk(Columns * Rows).ToList();
        foreach (var (number, sheet) in sheets.Index())
        {
            var name =
                sheets.Count == 1
                    ? _file
                    : $"{Path.ChangeExtension(_file, null)}-{number + 1}{Path.GetExtension(_file)}";
            WriteOne(sheet, name);
            Console.WriteLine(name);
        }
    }

    public void Dispose() => _pictures.Delete(recursive: true);

    private static void WriteOne(string[] pictures, string file)
    {
        var rows = (pictures.Length + Columns - 1) / Columns;
        var (across, down) = (Width + Margin, Height + Caption + Margin);
        using var surface = SKSurface.Create(new SKImageInfo(Columns * across + Margin, rows * down + Margin));
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var data = SKData.CreateCopy(Fonts.InterRegular.Value.Data);
        using var typeface = SKTypeface.FromData(data);
        using var font = new SKFont(typeface, 14);
        surface.Canvas.Clear(new SKColor(0x18, 0x1A, 0x1E));
        foreach (var (i, picture) in pictures.Index())
        {
            var (x, y) = (Margin + i % Columns * across, Margin + i / Columns * down);
            using var image = SKImage.FromEncodedData(picture);
            surface.Canvas.DrawImage(
                image,
                SKRect.Create(x, y, Width, Height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear),
                paint
            );
            surface.Canvas.DrawText(
                Path.GetFileNameWithoutExtension(picture),
                x + 4,
                y + Height + 15,
                SKTextAlign.Left,
                font,
                paint
            );
        }

        using var shot = surface.Snapshot();
        using var png = shot.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        png.SaveTo(stream);
    }
}
