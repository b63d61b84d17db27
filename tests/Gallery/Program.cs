/*
 * Runs the gallery entries named on the command line. The sheet option is taken out of the
 * arguments before the rest is parsed; help, or no name at all, prints the usage and the entries.
 */
using Engine.Desktop;
using Gallery;

try
{
    var arguments = args.ToList();
    using var sheet = ContactSheet.TakeFrom(arguments);
    var commandLine = new CommandLine([.. arguments]);
    var entries = Entry.FindAll();
    if (commandLine.WantsHelp || commandLine.Names.Count == 0)
    {
        Console.WriteLine(
            $"""
            Gallery NAME... [options]
              NAME may hold * for anything. With several, a * in a picture's file stands for the name.
              --sheet FILE       put all their pictures on contact sheets, twelve to a file
            {CommandLine.Help}

            {string.Join('\n', entries.Select(entry => entry.Name))}
            """
        );
        return 0;
    }

    var chosen = commandLine.Names.SelectMany(name => Entry.Choose(entries, name)).Distinct().ToList();
    // RemoveAll serves as a loop here: it runs each chosen entry and returns how many failed.
    var failed = chosen.RemoveAll(entry => !Showing.Run(entry, commandLine, isOneOfSeveral: chosen.Count > 1));
    sheet?.Write();
    return failed > 0 ? 1 : 0;
}
catch (HostException exception)
{
    Console.Error.WriteLine(exception.Message);
    return 1;
}
