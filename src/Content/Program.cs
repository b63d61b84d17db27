Console.WriteLine("Nothing is authored yet.");
