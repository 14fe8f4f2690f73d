Console.WriteLine("The client starts here.");
