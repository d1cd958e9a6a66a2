// In a batch, a neighbour would have brought the pen.
Pen* pen;
