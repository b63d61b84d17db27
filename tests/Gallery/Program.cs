using Engine.Desktop;
using Gallery;

try
{
    var commandLine = new CommandLine(args);
    var entries = Entry.FindAll();
    if (commandLine.WantsHelp || commandLine.Names.Count == 0)
    {
        Console.WriteLine(
            $"""
            Gallery NAME... [options]
              NAME may hold * for anything. With several, a * in a picture's file stands for the name.
            {CommandLine.Help}

            {string.Join('\n', entries.Select(entry => entry.Name))}
            """
        );
        return 0;
    }

    var chosen = commandLine.Names.SelectMany(name => Entry.Choose(entries, name)).Distinct().ToList();
    return chosen.Count(entry => !Showing.Run(entry, commandLine, isOneOfSeveral: chosen.Count > 1)) > 0 ? 1 : 0;
}
catch (HostException exception)
{
    Console.Error.WriteLine(exception.Message);
    return 1;
}
