Console.WriteLine("Nothing can be shown yet.");
