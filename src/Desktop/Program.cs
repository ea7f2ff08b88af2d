Console.WriteLine("Velmo");
