// The figures we promise, measured: dotnet run -c Release --project bench
using Ashbrand.Bench;

Figure.Print("A busy frame without drawing", BusyFrame.Build(), mostMilliseconds: 1);
Figure.Print("The same with pieces of cut props", BusyFrame.Build(hasHulls: true), 1);
CopiedTemplate.Print();
Finale.Print("A finale of 80 segments", extraBlocks: 0);
Finale.Print("The longest finale, 1,580 segments", extraBlocks: 50);
